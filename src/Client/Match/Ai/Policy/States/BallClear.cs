/*
 * Holds until the phase turns to Playing, the ball changes hands or it comes loose.
 */
namespace Zanra.RLState;

/// <summary>The player has the ball and must bring it out behind the arc.</summary>
public sealed class BallClear(Character user) : IRLState(RLNames.Ballclear, CAN_RECEIVE_ACITON_FREE)
{
    public enum EndType
    {
        stealed, lost, time_up, error, error2, success, passing, pass_lost, pass_stealed, passed,
    }

    /// <summary>
    /// Playing gives Attack without asking who holds the ball; if a team-mate does, Attack.Follow
    /// changes to Assist one Update later.
    /// </summary>
    protected override IRLState? Follow(int withBall) => (withBall == user.team, Phase, BallDoes) switch
    {
        (true, GameBehaviour.ID.BallClear, _) => Holder == user ? this : new Assist(user),
        (true, GameBehaviour.ID.Playing, _) => new Attack(user),
        (false, _, BallBehaviour.ID.OWNED) => new Defense(user),
        (false, _, BallBehaviour.ID.PHYSICS) => new FreeBall(user),
        _ => null,
    };
}
