using System.Numerics;

namespace Zanra;

/// <summary>A guard who looks for his shot anywhere behind the arc.</summary>
public sealed class AIGoal3LineGuardOffence : ArcGuardGoal
{
    protected override Vector3 FirstPlace() => AIControlUtil.Get3PointArea();
}
