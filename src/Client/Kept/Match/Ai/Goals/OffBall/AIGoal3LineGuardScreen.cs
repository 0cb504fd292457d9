using System.Numerics;

namespace Zanra;

/// <summary>A guard who screens at the top of the arc when he does not get the ball.</summary>
public sealed class AIGoal3LineGuardScreen : ArcGuardGoal
{
    protected override Vector3 FirstPlace() => AIControlUtil.GuardsPlace();

    protected override void AddSecondPlay() => AddSubGoal(new AIGoalOffenceScreen());
}
