using System.Numerics;

namespace Zanra;

/// <summary>
/// Drives the match on this client: brings it up, holds the current game state and switches between its stages.
/// </summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    /// <summary>When a character's state was last received, on the match clock.</summary>
    public float m_fLastPacketReceiveTime;

    /// <summary>The authority has put the characters somewhere, and play hasn't gone on yet.</summary>
    public bool m_bReset;

    /// <summary>The last received game state.</summary>
    public GameState state = new() { behaviour = GameBehaviour.ID.MatchWaiting };

    public ConnectionState m_nConnectState = ConnectionState.MatchStart;

    /// <summary>The authority has frozen this user: his character sends nothing.</summary>
    public bool freezing;

    /// <summary>Local code drives the game state: a replay, slow motion, a training.</summary>
    public bool manual;

    public GameLoadingState loadState;
    public bool isBallAnimationGrouped;
    public bool isVimorZoneEnabled;
    public bool isExtraGame;

    /// <summary>Where the ball lies when it is reset.</summary>
    public Vector3 BaseBallPositon = new(0f, 0.12f, 8.15f);

    public bool isSlowMotionEnabled;
    public bool onQuitGame;

    /// <summary>The user only watches.</summary>
    public bool m_bMyObserverMode;

    public bool m_bIsReconnection;
    public bool IsGameReconnected;
    public bool IsGameReconnectedFromBegin;

    /// <summary>The authority allows play. Until then only the packets that lead there are handled.</summary>
    public bool IsReady2Play = true;

    public bool IsPlayhighlightRunning;
    public bool IsElevenRule;

    /// <summary>Told when the game state's ID changes.</summary>
    public StateChangedDelegate? stateChangedDelegate;

    /// <summary>Told after every change of the score.</summary>
    public OnScoreChangedDelegate? onScoreChangedDelegate;

    public delegate void StateChangedDelegate(GameState state);

    public delegate void OnScoreChangedDelegate();

    public bool isLoaded => loadState == GameLoadingState.Complete;

    public bool isDuringGame => state.behaviour is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear;
}
