namespace Zanra;

/// <summary>A defender lunges for the ball on the run.</summary>
[StandIn("Nobody steals on the run.")]
public partial class MoveSteal : Steal
{
    public override ID charBehavID => ID.MoveSteal;

    /// <summary>Whether a steal that begins at this time on the match clock must lunge.</summary>
    public bool CheckMovingSteal(float currentTime) => false;
}
