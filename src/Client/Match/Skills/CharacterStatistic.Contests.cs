namespace Zanra;

/// <content>Contests for the ball.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The share of rebounds that one character wins against another.</summary>
    public static float GetReboundStatDiff(Character? a, Character? b) => throw new NotImplementedException();

    /// <summary>How far the character reaches for a rebound, in metres.</summary>
    public float GetReboundDistance(CharacterBehaviour.ID id, bool ignoreLog = true) => throw new NotImplementedException();
}
