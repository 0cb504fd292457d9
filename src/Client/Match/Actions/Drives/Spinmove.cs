namespace Zanra;

/// <summary>A ball handler spins past his defender.</summary>
[StandIn("Nobody spins.")]
public partial class Spinmove : StandInAction
{
    public enum SpinDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    public override ID charBehavID => ID.Spinmove;

    public void StartSpinmove(SpinDirection direction)
    {
    }
}
