/*
 * Lasts while a team-mate holds the ball or is passed it; catching it himself gives null, so
 * InitState then chooses Attack or BallClear.
 */
namespace Zanra.RLState;

/// <summary>A team-mate has the ball.</summary>
public sealed class Assist(Character user) : IRLState(RLNames.Assist, CAN_RECEIVE_ACITON_FREE)
{
    public enum EndType
    {
        two, three, stealed, lost, time_up, get_ball,
    }

    protected override IRLState? Follow(int withBall)
        => Holder == user ? null : IsBallFree ? new FreeBall(user) : withBall == user.team ? this : new Defense(user);
}
