namespace Zanra;

/// <summary>A drive has been stopped by a defender.</summary>
[StandIn("No defender stops a drive.")]
public partial class DriveinCollide : StandInAction
{
    public override ID charBehavID => ID.DriveinCollide;

    public void StartDriveInCollide()
    {
    }
}
