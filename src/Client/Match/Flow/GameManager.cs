using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Drives the match on this client: brings it up, holds the current game state and switches between its stages.
/// </summary>
[StepOrder(MatchStep.Clock)]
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

    public NPCController npcController = null!;
    public CinematicController cinematic = null!;
    public UIGame ui = null!;
    public PacketHandler packetHandler = null!;

    /// <summary>Where the ball lies when it is reset.</summary>
    public Vector3 BaseBallPositon = new(0f, 0.12f, 8.15f);

    /// <summary>The roster of the match.</summary>
    public List<CharacterInfo> characterInfos = [];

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

    public GameAnalyzer analyzer { get; } = new();

    public GameTimeSynchronizer gameTimeSynchronizer { get; } = new();

    public ChatHandler chatHandler { get; } = new();

    public GameEffect? effect { get; private set; }

    public TutorialManager? tutorialManager { get; private set; }

    public TrainingManager? trainingManager { get; private set; }

    public BasicTrainingManager? basicTrainingManager { get; private set; }

    public bool isLoaded => loadState == GameLoadingState.Complete;

    public bool isDuringGame => state.behaviour is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear;

    /// <summary>A shot that leaves the hand as time runs out slows its turn down.</summary>
    public bool IsBuzzerBeater { get; set; }

    /// <summary>Leaves the match.</summary>
    public static void ForceMainMenu() => throw new NotImplementedException();

    public void HandleGameState(GameState gameState) => throw new NotImplementedException();

    public void HandleGameLoadState(LoadingStates loadingStates) => throw new NotImplementedException();

    public void HandleCharacterInfos(CharacterInfos infos) => throw new NotImplementedException();

    public void HandleFreezeUser(bool isFreezing) => throw new NotImplementedException();

    public void OnUserReady2Play() => throw new NotImplementedException();

    public void OnUserRejoinDone() => throw new NotImplementedException();

    public void OnClientIsLoadingOnPlaying() => throw new NotImplementedException();

    public void ObserverLoad() => throw new NotImplementedException();

    public GameBehaviour? GetBehaviour(GameBehaviour.ID id) => throw new NotImplementedException();

    public T? GetBehaviour<T>()
        where T : GameBehaviour
        => throw new NotImplementedException();

    public void ManualUpdate(GameState gamestate) => throw new NotImplementedException();

    public void OnScoreChanged() => throw new NotImplementedException();

    public void Debug_SendGameOptionReq(int type, float value1, int value2) => throw new NotImplementedException();

    public AnimationData GetAnimationDataByID(uint id) => throw new NotImplementedException();

    public AnimationData GetAnimationDataByString(string name) => throw new NotImplementedException();
}
