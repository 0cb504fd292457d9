/// <summary>How a game server is doing.</summary>
public enum GameServerStatus
{
    New = 1,
    Hot = 2,

    /// <summary>Only those on its white list may enter.</summary>
    Maintain = 3,

    /// <summary>Only those on its white list see it.</summary>
    Hide = 4,
}
