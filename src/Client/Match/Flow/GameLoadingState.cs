namespace Zanra;

/// <summary>How far this client is with bringing the match up.</summary>
public enum GameLoadingState
{
    Init = 0,
    NetworkEstablished = 1,
    Loading = 2,
    Complete = 3,
}
