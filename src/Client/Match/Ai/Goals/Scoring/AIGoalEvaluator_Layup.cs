using Category = Zanra.AICoreData.AIEvaluator;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The wish for a layup, whenever one can begin.</summary>
public sealed class AIGoalEvaluator_Layup(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Layup)
{
    public override bool AddGoal() => Push(new AIGoalLayup());

    protected override double CalculateDesirability(Character character)
        => character.GetZanraBehaviour(ID.Layup)?.CanBehaviour() == true ? 91 : 0;
}
