using System.Numerics;
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Carries the ball to a place behind the arc, which it picks anew when it sets out.</summary>
public sealed class AIGoalBallClear(Vector3 targetPosition) : AIGoal
{
    protected override void InvokeAction() => control.MoveTarget(targetPosition = AIControlUtil.Get3PointArea());

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (AIControlUtil.GetCloseBlockCharacter(character, targetPosition) != null)
        {
            character.input.move = Vector3.Zero;
            return FAIL;
        }

        return character.input.move == Vector3.Zero
            ? FAIL
            : Until(AIControlUtil.GetRimCharacterDistance(character) > 7);
    }

    protected override void OnLeaveGoal() => control.OrNull()?.Stop();
}
