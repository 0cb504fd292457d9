/*
 * A steal is wanted only if Stealable passes its tests in order: a ball handler in front, a grab
 * that Marking.Grab can work out, and a ball within the arm's reach at that moment. A missing
 * animation event makes Grab null, which counts as no chance.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to steal from the dribbler in front, unless there is a shot to block.</summary>
public sealed class AIGoalEvaluator_Steal(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Steal)
{
    public override bool AddGoal() => Push(new AIGoalSteal());

    public bool Stealable()
        => AIControlUtil.CheckFrontBallOffender(self)
            && Marking.Grab(self, self.input.isMoving) is (Vector3 root, Vector3 hand, Vector3 ballPos)
            && Determine(root, hand, ballPos);

    /// <summary>
    /// The three points must share one frame, the thief's own, as Marking.Grab delivers them.
    /// </summary>
    public bool Determine(Vector3 root, Vector3 hand, Vector3 ballPos)
        => Marking.IsBallExposed(self)
            && AIControlUtil.DistanceToArm(root, hand, AIConstant.CharacterCapsuleRadius, ballPos)
                <= AIConstant.CharacterCapsuleRadius;

    /// <summary>
    /// A blockable shot gives 0 even when the ball could be stolen; otherwise 5 from the ring gives
    /// 80 and 5.1 gives 45.
    /// </summary>
    protected override double CalculateDesirability(Character character)
        => !Stealable() || AIControlUtil.Blockable(self)
            ? 0
            : AIControlUtil.GetRimCharacterDistance(character) <= 5 ? 80 : 45;
}
