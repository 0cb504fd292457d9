namespace Zanra;

/// <summary>A character keeps an opponent from the rebound.</summary>
[StandIn("Nobody boxes out.")]
public partial class Boxout : StandInAction
{
    public override ID charBehavID => ID.Boxout;

    public virtual void StartBoxout()
    {
    }

    public virtual void StartMultiBoxout()
    {
    }
}
