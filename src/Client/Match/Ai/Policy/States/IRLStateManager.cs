using Zanra.RLState;

namespace Zanra;

/// <summary>Follows which situation a player or a side is in, and says when a new decision is due.</summary>
public abstract class IRLStateManager(Character user)
{
    /// <summary>When a decision was last due, on the match clock; -1 when none was in this situation.</summary>
    protected float lastRequestTime = -1;

    public IRLState? NowState { get; private set; }

    public Character User => user;

    public string StateName => NowState?.Name ?? RLNames.None;

    public string RawStateName => NowState?.GetType().Name ?? RLNames.None;

    /// <summary>The ball is in play, or in the hands of who will put it into play.</summary>
    protected static bool IsLive => IRLState.Phase is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear
        || (IRLState.Phase == GameBehaviour.ID.AttackReady && Ball.Current.owner != null);

    public void Update()
    {
        NowState ??= InitState();
        IRLState? next = NowState?.GetNextState();
        if (next != NowState)
        {
            (NowState, lastRequestTime) = (next, -1);
        }
    }

    public abstract bool ShouldSend();

    /// <summary>The situation to begin with, when there is none.</summary>
    protected abstract IRLState? InitState();

    /// <summary>True once whenever more than so many seconds have passed.</summary>
    protected bool IsDueAfter(float seconds)
    {
        if (lastRequestTime >= 0 && GameTime.local - lastRequestTime <= seconds)
        {
            return false;
        }

        lastRequestTime = GameTime.local;
        return true;
    }
}
