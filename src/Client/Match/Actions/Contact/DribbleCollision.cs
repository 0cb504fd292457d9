namespace Zanra;

/// <summary>A dribbler has bumped into a defender.</summary>
[StandIn("No dribbler bounces off a defender.")]
public partial class DribbleCollision : StandInAction
{
    public override ID charBehavID => ID.DribbleCollision;

    /// <summary>Begins the bump. With <paramref name="bStuck"/> the dribbler simply carries on after it.</summary>
    public void StartDribbleCollision(uint targetCollisionID, bool bMyWin, bool bStuck)
    {
    }
}
