/*
 * Picks a player's first situation from ball and phase, and paces his decisions; a null from
 * InitState is tried again on the next Update.
 */
using Zanra.RLState;

namespace Zanra;

/// <summary>The situation of one player. He decides ten times a second, and at once when he can act again.</summary>
public sealed class RLPersonStateManager(Character user) : IRLStateManager(user)
{
    /// <summary>
    /// IsDueAfter comes last because it notes the time. Negative infinity makes it true at once
    /// when the previous action allowed no decision.
    /// </summary>
    public override bool ShouldSend()
        => NowState is { } state && state.CanReceiveAction(User.state)
            && IsDueAfter(state.CanReceiveAction(User.prevState) ? 0.1f : float.NegativeInfinity);

    protected override IRLState? InitState()
    {
        int withBall = IRLState.JudgeBallTeam();
        if (!IsLive || withBall == -1)
        {
            return IsLive ? new FreeBall(User) : null;
        }

        if (Ball.Current.owner == User)
        {
            return IRLState.Phase == GameBehaviour.ID.BallClear
                ? new RLState.BallClear(User)
                : User.IsAttackTeam() ? new Attack(User) : null;
        }

        // Only Assist waits for an action open to decisions; Defense begins regardless.
        bool isFree = User.currentBehaviour is { } action
            && IRLState.CAN_RECEIVE_ACITON_FREE.Contains(action.charBehavID);
        return withBall != User.team ? new Defense(User) : isFree ? new Assist(User) : null;
    }
}
