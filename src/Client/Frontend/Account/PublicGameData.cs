using Sideline;

/// <summary>The state of the client that many screens share.</summary>
public static partial class PublicGameData
{
    /// <summary>The match being prepared or just played is a ranked three-on-three.</summary>
    public static bool is3v3RankMode;

    /// <summary>The transport that the back end named for the match: "ENET" means reliable UDP.</summary>
    public static string InGameProtocol = "";

    /// <summary>How a download that failed is being dealt with; empty while all is well.</summary>
    public static string FLAG_LOAD_FAILE = "";

    private static readonly uint[] s_courts = [3, 5, 6];

    /// <summary>One of the courts for matches against the computer.</summary>
    public static uint GetRandGameStage() => s_courts[Chance.Play.Range(0, s_courts.Length)];
}
