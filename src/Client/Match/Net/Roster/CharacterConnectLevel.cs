namespace Zanra;

/// <summary>In what part somebody takes part in a match.</summary>
public enum CharacterConnectLevel
{
    USER = 1,
    OBSERVER = 2,
    GM = 3,
    DEVELOP = 4,
}
