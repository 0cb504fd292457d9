namespace Zanra;

/// <summary>A shooter whose jump shot has been blocked comes down.</summary>
[StandIn("A blocked shooter shows no reaction.")]
public partial class BlockedJumpshot : StandInAction
{
    public override ID charBehavID => ID.BlockedJumpshot;

    public void StartBlockedJumpshot()
    {
    }
}
