namespace Zanra;

/// <summary>How well the policy plays in one mode, at one difficulty, on one side.</summary>
public sealed class RLConfigItem
{
    public string? Mode;
    public int Difficulty = -1;

    /// <summary>-1 either side, 1 the user's, anything else his opponents.</summary>
    public int UserAlly = -1;

    // Of a hundred chances, so many are taken.
    public int Rebound_probability = 100;
    public int Shotblock_probability = 100;
    public int Divingcatch_probability = 100;

    public Dictionary<string, RLConfigItemSub> ItemSubDict { get; }
        = RLActionCharacter.KEY_SYSTEM_NAMES.ToDictionary(state => state, _ => RLConfigItemSub.defaultItem);
}
