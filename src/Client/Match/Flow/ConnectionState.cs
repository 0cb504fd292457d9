namespace Zanra;

/// <summary>What the in-match login reports about this client.</summary>
public enum ConnectionState
{
    MatchStart = 0,
    Loading = 1,
    Playing = 2,
}
