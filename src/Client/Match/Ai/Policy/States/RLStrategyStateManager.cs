/*
 * Tracks whether a side attacks or defends, and asks for team decisions more slowly in attack.
 */
using Zanra.RLState;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The situation of a player's whole side.</summary>
public sealed class RLStrategyStateManager(Character user) : IRLStateManager(user)
{
    public int Team { get; } = user.team;

    /// <summary>
    /// The gate is asked before the clock, so a closed moment does not use up the 0.2 seconds.
    /// </summary>
    public override bool ShouldSend()
        => NowState is TeamAttack ? IsOpenToCommands() && IsDueAfter(0.2f) : NowState is not null && IsDueAfter(0.1f);

    /// <summary>
    /// In AttackReady the defending side already has its situation, while the attackers get none
    /// until that phase ends.
    /// </summary>
    protected override IRLState? InitState() => IRLState.JudgeBallTeam() switch
    {
        int withBall when !IsLive || withBall == -1 => null,
        int withBall when withBall != Team => new TeamDefense(Team),
        _ => IRLState.Phase == GameBehaviour.ID.AttackReady ? null : new TeamAttack(Team),
    };

    /// <summary>
    /// False during a pass, when nobody owns the ball, and while a command still waits.
    /// </summary>
    private bool IsOpenToCommands()
        => Ball.Current.owner is { } holder
            && IRLState.CAN_RECEIVE_ACTION_BEHAVIOUR_ATTACKING.Contains(holder.state.behaviour)
            && !Character.GetAllByTeam(Team).Exists(static member => member.state.behaviour == ID.OffenceScreen)
            && DeepLearningAIController.GetRLStrategyActionCharacter(User)?.AttackCommandTarget is null;
}
