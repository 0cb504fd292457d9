/// <summary>The ratings of one character, level by level.</summary>
public sealed class PlayerAttributeDataDict(int playerID)
{
    /// <summary>Those of the highest level; none while levels are missing in between.</summary>
    public PlayerAttributeData? fullLevelPlayerAttributeData;
    public PlayerAttributeData? initialPlayerAttributeData;
    public readonly Dictionary<int, PlayerAttributeData> playerAttributeDic = [];

    public int playerID { get; } = playerID;
}
