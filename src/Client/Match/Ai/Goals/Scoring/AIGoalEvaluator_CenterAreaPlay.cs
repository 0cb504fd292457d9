using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A centre's wish to pass out when he is crowded under the ring.</summary>
public sealed class AIGoalEvaluator_CenterAreaPlay(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.Pass)
{
    public override bool AddGoal()
        => AIControlUtil.GetSutablePassMemeber(self) is { } mate && Push(new AIGoalPass(mate));

    protected override double CalculateDesirability(Character character)
        => Ball.Current.owner == character && character.gamePosition == GamePosition.C
            && AIControlUtil.IsCenterArea(character)
            && AIControlUtil.CheckInRangeDepender(character, 2)
                ? 50
                : 0;
}
