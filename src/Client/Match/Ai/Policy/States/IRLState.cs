using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLState;

/// <summary>A situation of the learned policy, which knows the one that follows it.</summary>
/// <param name="name">One of <see cref="RLNames"/>.</param>
/// <param name="openActions">The actions in which a player can take a decision; all, when none are named.</param>
public abstract class IRLState(string name, HashSet<ID>? openActions)
{
    public static readonly HashSet<ID> CAN_RECEIVE_ACTION_BEHAVIOUR_ATTACKING =
        [ID.CharacterMove, ID.Postup, ID.Keep, ID.Dribble, ID.StuckDefence, ID.StuckPostUp, ID.Stuck, ID.StuckScreen,
            ID.StuckBoxOut];

    public static readonly HashSet<ID> CAN_RECEIVE_ACTION_BEHAVIOUR_DEFENDING =
        [ID.CharacterMove, ID.Defstance, ID.AutoDefstance, ID.StuckDefence, ID.StuckPostUp, ID.Stuck, ID.StuckScreen,
            ID.StuckBoxOut];

    public static readonly HashSet<ID> CAN_RECEIVE_ACITON_FREE =
        [.. CAN_RECEIVE_ACTION_BEHAVIOUR_ATTACKING, .. CAN_RECEIVE_ACTION_BEHAVIOUR_DEFENDING];

    public string Name => name;

    internal static GameBehaviour.ID Phase => GameManager.Current.state.behaviour;

    protected static Character? Holder => Ball.Current.owner;

    protected static BallBehaviour.ID BallDoes => Ball.Current.state.behaviour;

    /// <summary>The ball flies as a shot, or bounces.</summary>
    protected static bool IsBallFree => BallDoes is BallBehaviour.ID.SHOOT or BallBehaviour.ID.PHYSICS;

    /// <summary>The team that has the ball or is being passed it; -1 for neither.</summary>
    public static int JudgeBallTeam() => BallDoes switch
    {
        BallBehaviour.ID.PASS => Ball.Current.passReceiver?.team ?? -1,
        BallBehaviour.ID.OWNED => Holder?.team ?? -1,
        _ => -1,
    };

    /// <summary>This same situation to stay in it, another to change, none to have one chosen anew.</summary>
    public IRLState? GetNextState() => Phase == GameBehaviour.ID.ShotclockViolation ? null : Follow(JudgeBallTeam());

    public bool CanReceiveAction(CharacterState? state)
        => openActions is null || (state is not null && openActions.Contains(state.behaviour));

    protected abstract IRLState? Follow(int withBall);
}
