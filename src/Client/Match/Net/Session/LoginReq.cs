namespace Zanra;

/// <summary>Asks the match server to let this client into its match.</summary>
public sealed partial class LoginReq : Message
{
    /// <summary>The account's user id.</summary>
    [Required(1)] public partial int uid { get; set; }

    /// <summary>The account's name.</summary>
    [Required(2)] public partial string? id { get; set; }

    [Required(4)] public partial string? networkKey { get; set; }
    [Required(5)] public partial string? nickName { get; set; }
    [Required(6)] public partial GameMode gameMode { get; set; }
    [Required(7)] public partial int stage { get; set; }

    /// <summary>How far this client had come in the match.</summary>
    [Required(8)] public partial ConnectState connectSate { get; set; }

    /// <summary>How far a client has come in a match.</summary>
    public enum ConnectState
    {
        MatchStart = 0,
        Loading = 1,
        Playing = 2,
    }
}
