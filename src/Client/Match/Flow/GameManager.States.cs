using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Applies game states and tells everybody whom they concern.</content>
public sealed partial class GameManager
{
    /// <summary>For how long the frame-rate display hides the pause between two rounds, in seconds.</summary>
    public static float fakeFPSTime = 1f;

    /// <summary>Told when the game state's ID changes.</summary>
    public StateChangedDelegate? stateChangedDelegate;

    /// <summary>Told after every change of the score.</summary>
    public OnScoreChangedDelegate? onScoreChangedDelegate;

    /// <summary>The turns in which a shot left the hand as time ran out: what follows in them is slowed down.</summary>
    private readonly Dictionary<uint, bool> TimeDelayedTurn = [];

    private GameBehaviour? current;
    private Routine? currentEnterRoutine;
    private bool isBuzzerBeater;

    public delegate void StateChangedDelegate(GameState state);

    public delegate void OnScoreChangedDelegate();

    /// <summary>A shot left the hand as time ran out, in the current turn.</summary>
    public bool IsBuzzerBeater
    {
        get => isBuzzerBeater;
        set
        {
            isBuzzerBeater = value;
            if (value)
            {
                TimeDelayedTurn[state.turn] = true;
            }
            else
            {
                TimeDelayedTurn.Remove(state.turn);
            }
        }
    }

    /// <summary>Takes a state from the authority.</summary>
    public void HandleGameState(GameState gameState)
    {
        if (state.behaviour == GameBehaviour.ID.Playing)
        {
            gameTimeSynchronizer.EnableBadNetDisplayUI();
        }

        if (state.behaviour == GameBehaviour.ID.MatchResult)
        {
            gameTimeSynchronizer.DisableBadNetDisplayUI();
            OnGameEnd();
        }

        if ((m_bMyObserverMode || m_bIsReconnection)
            && state.behaviour == GameBehaviour.ID.MatchWaiting
            && gameState.scores.Count > 0)
        {
            (int our, int other) = analyzer.ScoresOf(gameState);
            analyzer.SetTeamScore(our, other, GameAnalyzer.Turn.Last);
        }

        HandleGameStateRoutine(gameState);
    }

    /// <summary>Makes the behaviour of a state the only one that runs.</summary>
    public void UpdateCurrentBehaviour(GameBehaviour.ID id)
    {
        if (current != null)
        {
            if (current.gameBehavID == id)
            {
                return;
            }

            currentEnterRoutine?.Stop();
            currentEnterRoutine = null;
            current.Enabled = false;
        }

        current = GetBehaviour(id);
        if (current != null)
        {
            current.Enabled = true;
            currentEnterRoutine = current.Run(current.OnEnterRoutine());
        }
    }

    public GameBehaviour? GetBehaviour(GameBehaviour.ID id)
    {
        foreach (GameBehaviour behaviour in gameBehaviours)
        {
            if (behaviour.gameBehavID == id)
            {
                return behaviour;
            }
        }

        return null;
    }

    /// <summary>The behaviour whose class is named after its state; others are not found this way.</summary>
    public T? GetBehaviour<T>()
        where T : GameBehaviour
        => StateNamed<T>.ID is { } id ? GetBehaviour(id) as T : null;

    /// <summary>Takes a state from a replay, while local code drives the match.</summary>
    public void ManualUpdate(GameState gamestate)
    {
        if (!manual)
        {
            return;
        }

        if (ReplayManager.isHighlightMode)
        {
            cheerLeaderManager?.OnGameStateChanged(gamestate);
            return;
        }

        state = gamestate;
        GameTime.local = gamestate.time;
        UpdateCurrentBehaviour(gamestate.behaviour);
        CameraManager.Current.OnGameStateChanged(gamestate);
        CharacterManager.Current.OnGameStateChanged(gamestate);
    }

    /// <summary>As the goal counts, the ball goes on to the state that waits.</summary>
    public void UpdateBallState()
    {
        if (state.behaviour == GameBehaviour.ID.GoalIn && Ball.Current.nextState is { } next)
        {
            Ball.Current.ManualUpdate(next);
        }
    }

    /// <summary>Clears up while nobody plays.</summary>
    public void OnRoundReady() => Run(ClearWhenRoundReady());

    public void OnScoreChanged()
    {
        if (GameModeHelper.isNotMainMode)
        {
            return;
        }

        if (m_bMyObserverMode)
        {
            ui.observer?.OnScoreChanged();
        }
        else
        {
            if (ui.commons.bulletinBoard is { isInitialized: true } board)
            {
                board.popUpScore.OrNull()?.OnScoreChanged();
            }

            ui.commons.presentCondition?.ui?.UpdateCondition();
        }

        onScoreChangedDelegate?.Invoke();
    }

    private void HandleGameStateRoutine(GameState gameState)
    {
        if (!SingltonObjectInitialized())
        {
            return;
        }

        // Who was stopped for a while may miss all between two turns.
        bool isNew = gameState.behaviour != state.behaviour || gameState.turn != state.turn;
        if (gameState.behaviour != GameBehaviour.ID.AttackReady)
        {
            m_bReset = false;
        }

        state = gameState;
        GameTime.originMatchRemainTime = gameState.matchRemainTime;
        gameState.time = GameTime.local;
        SlowDown(gameState);
        UpdateCurrentBehaviour(gameState.behaviour);
        npcController.OnGameStateChanged(gameState);
        CameraManager.Current.OnGameStateChanged(gameState);
        if (isNew)
        {
            UpdateBallState();
            stateChangedDelegate?.Invoke(gameState);
            CharacterManager.Current.OnGameStateChanged(gameState);
        }

        if (GameModeHelper.decides && !GameModeHelper.isNotMainMode)
        {
            CharacterManager.Current.RefreshMentorBehavs(false);
        }

        ReplayManager.Current.OnGameStateChanged(gameState);
        analyzer.OnGameStateChanged(gameState);
        cheerLeaderManager?.OnGameStateChanged(gameState);
        if (isNew)
        {
            AIManager.Instance?.OnGameStateChanged(gameState);
        }
    }

    /// <summary>What ends a turn that a shot at the last moment has slowed down takes its time too.</summary>
    private void SlowDown(GameState gameState)
    {
        bool endsTurn = gameState.behaviour
            is GameBehaviour.ID.GoalIn or GameBehaviour.ID.ExtraTimeAttack or GameBehaviour.ID.MatchResult;
        if (endsTurn && (Time.Scale < 1f || TimeDelayedTurn.GetValueOrDefault(gameState.turn)))
        {
            gameState.time *= Define.SLOW_MOTION_POWER + 1f;
            isSlowMotionEnabled = true;
            manual = true;
        }
    }

    private static IEnumerator ClearWhenRoundReady()
    {
        FPSDisplay.ShowFakeFPS();
        yield return Wait.EndOfFrame;

        // Never blocking: a pause here would be seen as a jerk.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        AppFacade.Instance.GetManager<LuaScriptMgr>(ManagerName.Lua)?.LuaGC();
        yield return Wait.Seconds(fakeFPSTime);
        FPSDisplay.ShowRealFPS();
    }

    private static class StateNamed<T>
    {
        public static readonly GameBehaviour.ID? ID
            = Enum.TryParse(typeof(T).Name, ignoreCase: true, out GameBehaviour.ID id) ? id : null;
    }
}
