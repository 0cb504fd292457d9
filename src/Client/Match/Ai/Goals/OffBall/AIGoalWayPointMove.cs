/*
 * Follows a list of points, each through an AIGoalDynamicMove. Entry picks the nearest point, and
 * each completion moves the index one step in a direction drawn when the goal was built.
 */
using System.Numerics;

namespace Zanra;

/// <summary>Joins a chain of points at the nearest one, and follows it to either end.</summary>
public sealed class AIGoalWayPointMove : AIGoal
{
    private readonly List<Vector3> wayPoints;
    private readonly bool rightMove = RandomEx.Percent(50);
    private int wayPointIndex;

    public AIGoalWayPointMove(List<Vector3> wayPoints) => (this.wayPoints, forceGoal) = (wayPoints, true);

    protected override void InvokeAction()
    {
        SetupStartPoint();
        SetsOut();
    }

    protected override AIGOALSTATE OnGoalCompleted()
    {
        // With eleven points, joining at index 8 and going right visits 8, 9 and 10; index 11 is
        // outside the list and ends the goal.
        wayPointIndex += rightMove ? 1 : -1;
        return Until(!SetsOut());
    }

    private void SetupStartPoint()
    {
        // Only points nearer than 100 are considered, and of equally near ones the first wins.
        float least = 100;
        for (int index = 0; index < wayPoints.Count; index++)
        {
            if (Vector3.Distance(character.position.YZero(), wayPoints[index]) is float distance && distance < least)
            {
                (wayPointIndex, least) = (index, distance);
            }
        }
    }

    private bool SetsOut()
    {
        if (wayPointIndex < 0 || wayPointIndex >= wayPoints.Count)
        {
            return false;
        }

        AddSubGoal(new AIGoalDynamicMove(wayPoints[wayPointIndex]));
        return true;
    }
}
