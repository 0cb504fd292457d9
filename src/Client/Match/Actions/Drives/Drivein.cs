namespace Zanra;

/// <summary>The ball handler's burst past a defender.</summary>
[StandIn("Nobody drives.")]
public partial class Drivein : StandInAction
{
    /// <summary>The last drive went to the left of the way to the rim; what follows it keeps that side.</summary>
    public bool bLeftDribble = true;

    public override ID charBehavID => ID.Drivein;
}
