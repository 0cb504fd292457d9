/// <summary>What a level opens for an account.</summary>
public sealed class LevelUpUnlockData
{
    public string unlockedfunction = "";
    public int unlockedcrestslot;
    public int unlockedskillslot;
    public string unlockedmentor = "";

    /// <summary>Whether the player is told.</summary>
    public bool showSelf;
}
