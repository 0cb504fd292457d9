/*
 * Turns to face the defender for a random delay and then drives. The sub-goal added last runs
 * first, so the drive is added before the face-up.
 */
using Sideline;

namespace Zanra;

/// <summary>Faces up and drives to one side.</summary>
public sealed class AIGoalBreakThrough(bool left) : AIGoal
{
    protected override void MakeSubGoal()
    {
        float delay = Chance.Play.Range(0.1f, 0.5f);
        AddSubGoal(new AIGoalDrivein(left));
        AddSubGoal(new AIGoalFaceup(delay));
    }

    protected override void OnLeaveGoal() => character.OrNull()?.aiBehaviourControl.CancelInput();
}
