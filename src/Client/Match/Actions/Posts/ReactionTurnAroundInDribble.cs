using System.Numerics;

namespace Zanra;

/// <summary>A defender is turned around by the ball handler who spins past him.</summary>
[StandIn("No defender is spun around.")]
public partial class ReactionTurnAroundInDribble : StandInAction
{
    public override ID charBehavID => ID.ReactionTurnAroundInDribble;

    public void StartReactionTurnAroundInDribble(
        string category, CharacterState.ActionMode actionMode, Vector3 destination)
    {
    }
}
