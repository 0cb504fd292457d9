/*
 * Lasts only while the player holds the ball, and hands over by where the ball goes next.
 */
namespace Zanra.RLState;

/// <summary>The player has the ball and may attack.</summary>
public sealed class Attack(Character user) : IRLState(RLNames.Attack, CAN_RECEIVE_ACTION_BEHAVIOUR_ATTACKING)
{
    public enum EndType
    {
        two, three, stealed, lost, time_up, passing, passed, pass_lost, pass_stealed, two_blocked, three_blocked, error,
    }

    /// <summary>
    /// A pass leads to Assist whoever is to receive it; if that is an opponent, Assist itself turns
    /// to Defense on the next Update.
    /// </summary>
    protected override IRLState? Follow(int withBall)
        => Holder == user ? this
            : Holder != null ? (withBall == user.team ? new Assist(user) : new Defense(user))
            : IsBallFree ? new FreeBall(user)
            : BallDoes == BallBehaviour.ID.PASS ? new Assist(user)
            : null;
}
