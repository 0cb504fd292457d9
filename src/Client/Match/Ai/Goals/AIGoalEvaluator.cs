using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>Rates how much a player wants one kind of play now, and pushes its goal when it is drawn.</summary>
public abstract class AIGoalEvaluator(AIGoal ancestorGoal, Category evaluatorCategory)
{
    public readonly AIGoal ancestorGoal = ancestorGoal;
    public readonly Category evaluatorCategory = evaluatorCategory;
    public readonly AICoreData aiCoreData = ancestorGoal.GetAICoreData();
    public int tryCount;

    /// <summary>Without this the evaluator is never drawn.</summary>
    public bool defaultEvaluation = true;

    /// <summary>When it last pushed its goal, in played time.</summary>
    public float lastEvaluationTime;

    /// <summary>The player whose goal this evaluator belongs to.</summary>
    protected Character self => ancestorGoal.character;

    public bool IsCoolTime() => AIGoal.now - lastEvaluationTime < aiCoreData[evaluatorCategory].coolTime;

    public abstract bool AddGoal();

    public virtual void InitParameter() => tryCount = 0;

    public virtual double GetDesirability(Character character) => CalculateDesirability(character);

    /// <summary>The wish as the situation has it; 0 when the play is out of the question.</summary>
    protected abstract double CalculateDesirability(Character character);

    protected bool Push(AIGoal goal)
    {
        ancestorGoal.AddSubGoal(goal);
        lastEvaluationTime = AIGoal.now;
        return true;
    }
}
