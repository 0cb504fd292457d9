using System.Numerics;

namespace Zanra;

/// <summary>
/// Picks a place on the map of one kind of shot, and follows the plan that the table has for its class.
/// </summary>
public abstract class CourtMapGoal(string kindOfShot) : AIGoal
{
    public CourtMapInfo? info;
    public Vector3 targetPostion;

    protected override void MakeSubGoal()
    {
        info = AIControlUtil.ShotMap(kindOfShot);
        targetPostion = info.GetSuitablePosition();
        AddPlannedSubGoals(targetPostion);
    }
}
