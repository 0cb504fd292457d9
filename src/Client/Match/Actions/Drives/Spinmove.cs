namespace Zanra;

/// <summary>A ball handler spins past his defender.</summary>
[StandIn("Nobody spins.")]
public partial class Spinmove : StandInAction
{
    public override ID charBehavID => ID.Spinmove;

    public void StartSpinmove(UserControl.SpinDirection direction)
    {
    }
}
