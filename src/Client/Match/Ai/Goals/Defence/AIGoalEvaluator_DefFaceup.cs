using Category = Zanra.AICoreData.AIEvaluator;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The wish to meet a face-up. It is worked out for scripts, and never drawn.</summary>
public sealed class AIGoalEvaluator_DefFaceup(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.DefFaceUp)
{
    public override bool AddGoal() => Push(new AIGoalDefFaceup());

    public override double GetDesirability(Character character) => 0;

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.GetMyTarget(character) is { state.behaviour: ID.Faceup } target
            && Marking.IsGoalSide(character, target) ? 100 : 0;
}
