/*
 * Survives passes within the side; a shot leaves no holder and gives null.
 */
namespace Zanra.RLState;

/// <summary>The side has the ball.</summary>
public sealed class TeamAttack(int team) : IRLState(RLNames.TeamAttack, null)
{
    public int Team => team;

    protected override IRLState? Follow(int withBall)
        => withBall == team ? this : Holder != null ? new TeamDefense(team) : null;
}
