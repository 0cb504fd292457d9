namespace Zanra.RLState;

/// <summary>The other side has the ball.</summary>
public sealed class TeamDefense(int team) : IRLState(RLNames.TeamDefense, null)
{
    /// <summary>
    /// Must be 0 or 1, because Follow takes 1 - team for the opponents.
    /// </summary>
    public int Team => team;

    protected override IRLState? Follow(int withBall)
        => withBall == 1 - team ? this : BallDoes == BallBehaviour.ID.OWNED ? new TeamAttack(team) : null;
}
