/*
 * Gives 100 in one-on-one or when an escape route is found, 50 when a defender is close, and
 * otherwise 0.1.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to carry the ball out behind the arc.</summary>
public sealed class AIGoalEvaluator_BallClear(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.BallClear)
{
    private Vector3 escapeRoute;

    public override bool AddGoal() => Push(new AIGoalBallClear(escapeRoute));

    protected override double CalculateDesirability(Character character)
    {
        // In one-on-one no route is searched and escapeRoute keeps its value; AIGoalBallClear
        // picks its own place on entry anyway.
        if (AIControlUtil.Is1On1 || (escapeRoute = AIControlUtil.Get3LineEscapeRoute(character)) != Vector3.Zero)
        {
            return 100;
        }

        if (!AIControlUtil.CheckInRangeDepender(character, 1))
        {
            return 0.1f;
        }

        escapeRoute = AIControlUtil.Get3PointArea();
        return 50;
    }
}
