/// <summary>What a level opens for an account.</summary>
public sealed class LevelUpUnlockData
{
    /// <summary>Keys of the texts that name it, with "|" between them, as those of the mentors.</summary>
    public string unlockedfunction = "";
    public int unlockedcrestslot;
    public int unlockedskillslot;
    public string unlockedmentor = "";

    /// <summary>Whether the player is told.</summary>
    public bool showSelf;
}
