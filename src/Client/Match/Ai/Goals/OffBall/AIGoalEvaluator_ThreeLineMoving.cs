/*
 * Gives a guard 80 and anybody else 0, and hands the fixed chain of points to an
 * AIGoalWayPointMove.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>A guard's wish to run along the arc.</summary>
public sealed class AIGoalEvaluator_ThreeLineMoving(AIGoal ancestorGoal)
    : WeightedEvaluator(ancestorGoal, Category.ThreeLineMoving)
{
    private readonly List<Vector3> wayPoints = InitPoints();

    public override bool AddGoal() => Push(new AIGoalWayPointMove(wayPoints));

    protected override double CalculateDesirability(Character character) => AIControlUtil.IsGuard(character) ? 80 : 0;

    /// <summary>
    /// The points run from negative to positive x. Neighbours on the court must stay neighbours in
    /// the list, because the goal moves through it one index at a time.
    /// </summary>
    private static List<Vector3> InitPoints() =>
    [
        new(-6.43f, 0, 12), new(-6.44f, 0, 9.7f), new(-5.29f, 0, 7.57f), new(-3.64f, 0, 6.19f), new(-1.57f, 0, 5.03f),
        new(-0.074f, 0, 4.89f), new(1.57f, 0, 5.17f), new(3.87f, 0, 6.16f), new(5.73f, 0, 8.07f), new(6.29f, 0, 10.38f),
        new(6.29f, 0, 11.86f),
    ];
}
