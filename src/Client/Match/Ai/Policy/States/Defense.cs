/*
 * Lasts through the opponents' passes too, since withBall counts the receiver's team.
 */
namespace Zanra.RLState;

/// <summary>The opponents have the ball.</summary>
public sealed class Defense(Character user) : IRLState(RLNames.Defense, CAN_RECEIVE_ACTION_BEHAVIOUR_DEFENDING)
{
    public enum EndType
    {
        two, three, stealed, lost, time_up, two_blocked, three_blocked, error, error2,
    }

    /// <summary>
    /// Null when his own side wins the ball: InitState then picks his role.
    /// </summary>
    protected override IRLState? Follow(int withBall)
        => withBall == user.opponentTeam ? this : IsBallFree ? new FreeBall(user) : null;
}
