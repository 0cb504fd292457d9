namespace Config;

/// <summary>The occasion on which a character is given away.</summary>
public enum CharacterActivityType
{
    normal = 0,
    login = 1,
    level20 = 2,
    firstCharge = 3,
}
