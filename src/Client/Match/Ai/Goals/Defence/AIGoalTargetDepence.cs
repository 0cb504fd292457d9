/*
 * MakeSubGoal pushes no goal here: on entering it picks the man and starts a first run towards
 * him. OnGoalEvaluation then steers on each tick until VerifyDefencePosition accepts the place.
 */
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Gets between the player's man and the ring.</summary>
public sealed class AIGoalTargetDepence : AIGoal
{
    private Character? targetChar;

    protected override void MakeSubGoal()
    {
        // The man is chosen once per entry and kept, even if GetMyTarget would later name another.
        targetChar = AIControlUtil.GetMyTarget(character);
        if (targetChar != null && !AIControlUtil.VerifyDefencePosition(character, targetChar))
        {
            control.MoveDir(VectorEx.Normalize(targetChar.position - character.position));
        }
    }

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (targetChar == null)
        {
            return COMPLETE;
        }

        if (!AIControlUtil.VerifyDefencePosition(character, targetChar))
        {
            // Worked out afresh on each tick, so the run follows a man who keeps moving.
            control.MoveTarget(AIControlUtil.GetSutableDepencePosition(character, targetChar));
            return INCOMPLETE;
        }

        if (!targetChar.input.isMoving)
        {
            AIControlUtil.FaceToAttacker(character);
        }

        control.Stop();
        return COMPLETE;
    }
}
