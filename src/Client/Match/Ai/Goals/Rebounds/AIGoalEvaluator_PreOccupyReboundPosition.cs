using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>
/// The wish to be under the ring while a shot flies; each player has one place there for the whole match.
/// </summary>
public sealed class AIGoalEvaluator_PreOccupyReboundPosition(AIGoal ancestorGoal)
    : AIGoalEvaluator(ancestorGoal, Category.PreOccupyReboundPosition)
{
    private readonly Vector3 targetPoint =
        AIDataWarehouse.Instance.GetCourtMapByGamePosition(GamePosition.C)?.GetSuitablePosition() ?? default;

    public override bool AddGoal() => Push(new AIGoalPreOccupyReboundPositionepArea(targetPoint));

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.Blockable(character) ? 20
            : AIControlUtil.Is1On1 ? 100
            : character.gamePosition == GamePosition.C ? 95
            : AIControlUtil.GetRimCharacterDistance(character) < 4 ? 90
            : 1;
}
