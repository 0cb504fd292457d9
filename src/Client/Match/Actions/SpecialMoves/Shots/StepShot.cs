using System.Numerics;

namespace Zanra;

/// <summary>
/// A special shot after a step that the stick steers. Others are in the shooter's way, and online it plays at once.
/// </summary>
public abstract class StepShot : SkillShot
{
    /// <summary>Degrees that the stick points to the right of the way to the rim; 0 while it rests.</summary>
    protected float stepAngle
        => VectorEx.SignedAngle2(Stage.Current.ToRim(position), moveInput, Vector3.UnitY);

    /// <summary>Begins the inventory's present clip, facing the rim.</summary>
    protected void BeginStep()
    {
        BeginSpecialMove(CharacterState.ActionType.Jumpshot);
        ClearRequests();
        state.position = position;
        state.collision = true;
        state.ColideTarget = 0;
        state.shootmarked = stat.shootMarked;
        state.shootpercent = CalculateProbability();
    }

    protected override void PlayOnline() => Announce();
}
