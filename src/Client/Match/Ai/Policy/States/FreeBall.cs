namespace Zanra.RLState;

/// <summary>Nobody has the ball, or who has caught it is still in the air.</summary>
public sealed class FreeBall(Character user) : IRLState(RLNames.Freeball, CAN_RECEIVE_ACITON_FREE)
{
    public enum EndType
    {
        time_up_me, time_up_opponent, goal_in, me, opponent,
    }

    protected override IRLState? Follow(int withBall)
        => Phase == GameBehaviour.ID.GoalIn ? null
            : withBall == -1 || Holder?.position.Y > 0.1f ? this
            : withBall == user.team ? null
            : new Defense(user);
}
