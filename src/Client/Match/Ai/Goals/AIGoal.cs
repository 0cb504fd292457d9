using System.Numerics;
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;
using Category = Zanra.AICoreData.AIEvaluator;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Something that a computer player is trying to do. It works through a stack of sub-goals, which it either plans
/// itself or draws among its evaluators, and then does its own deed. Goals keep played time.
/// </summary>
public class AIGoal
{
    /// <summary>The name of the class, by which goals and evaluators recognise each other.</summary>
    public string goalName;

    public readonly List<AIGoalEvaluator> evaluators = [];

    /// <summary>Only the first runs.</summary>
    public readonly List<AIGoal> subGoals = [];

    public AIGoalEvaluator? currentEvaluator;
    public AIGOALSTATE state;

    /// <summary>The goal has been entered and not left since.</summary>
    public bool initialize;

    /// <summary>The goal has done its own deed since it was entered.</summary>
    public bool invokeAction;

    /// <summary>The goal's parent does not think again while this one runs.</summary>
    public bool forceGoal;

    public float updateTick = 0.2f;

    /// <summary>When the latest tick began.</summary>
    public float timeAfterStart;

    public float thinkingTime;
    public AIBehaviourControl control = null!;
    public Character character = null!;

    private readonly List<EvaluatorInfo> _candidates = [];

    public AIGoal() => goalName = GetType().Name;

    public enum AIGOALSTATE
    {
        INIT = 0,
        INCOMPLETE = 1,
        FAIL = 2,
        COMPLETE = 3,
    }

    public Transform rim => Stage.Current.rim;

    internal static float now => (float)Time.Played;

    public AICoreData GetAICoreData() => character.aiControl.aiCoreData;

    public virtual void Init(Character character) => this.character = character;

    public void OnEnter(Character character)
    {
        DebugAI.Text(character.Transform, goalName);
        invokeAction = false;
        initialize = true;
        this.character = character;
        control = character.aiBehaviourControl;
        thinkingTime = now;
        InitEvaluator();
        Activate();
        currentEvaluator = null;
        OnEnterGoal();
    }

    public void OnLeave()
    {
        OnLeaveGoal();
        state = AIGOALSTATE.INIT;
        initialize = false;
        ClearSubGoals();
        if (character != null)
        {
            DebugAI.RemoveText(character.Transform, goalName);
        }

        currentEvaluator = null;
    }

    public void OnDestroy()
    {
        subGoals.ForEach(goal => goal.Finally());
        ClearSubGoals();
        Finally();
    }

    public void Activate()
    {
        state = INCOMPLETE;
        ClearSubGoals();
        MakeSubGoal();
        EnterFront();
    }

    /// <summary>One tick. A goal that has failed or is complete stays so until it is entered again.</summary>
    public AIGOALSTATE Process()
    {
        if (state is FAIL or COMPLETE)
        {
            return state;
        }

        timeAfterStart = now;
        AIGOALSTATE below = ProcessSubGoals();
        if (below == FAIL)
        {
            ClearSubGoals();
            currentEvaluator = null;
            state = Arbitrate() ? INCOMPLETE : FAIL;
            EnterFront();
        }
        else if (below == INCOMPLETE ? (state = OnSubGoalEvaluation()) == COMPLETE : below == COMPLETE && !invokeAction)
        {
            invokeAction = true;
            ClearSubGoals();
            InvokeAction();
            state = INCOMPLETE;
        }

        if (state == INCOMPLETE)
        {
            state = OnGoalEvaluation();
        }

        return state == COMPLETE ? state = OnGoalCompleted() : state;
    }

    /// <summary>
    /// Draws among the evaluators by their desirability. True when another one than before has pushed its goal.
    /// </summary>
    public bool Arbitrate()
    {
        _candidates.Clear();
        double sum = 0;
        foreach (AIGoalEvaluator evaluator in evaluators)
        {
            if (evaluator.defaultEvaluation && !evaluator.IsCoolTime()
                && evaluator.GetDesirability(character) is > 0 and double wish)
            {
                _candidates.Add(new EvaluatorInfo(evaluator, wish));
                sum += wish;
            }
        }

        float drawn = _candidates.Count == 0 ? 0 : Chance.Play.Range(0f, (float)sum);
        float passed = 0;
        foreach ((AIGoalEvaluator evaluator, double wish) in _candidates)
        {
            if (passed <= drawn && drawn <= passed + wish && evaluator != currentEvaluator)
            {
                Choose(evaluator);
                return true;
            }

            passed += (float)wish;
        }

        return false;
    }

    public void InitEvaluator() => evaluators.ForEach(evaluator => evaluator.InitParameter());

    /// <summary>Puts a goal before all others: what is pushed last runs first.</summary>
    public void AddSubGoal(AIGoal goal) => subGoals.Insert(0, goal);

    public void ClearSubGoals()
    {
        if (subGoals is [{ initialize: true } front, ..])
        {
            front.OnLeave();
        }

        subGoals.Clear();
    }

    public bool CheckCurrentSubGoal(string goalName) => subGoals is [AIGoal front, ..] && front.goalName == goalName;

    protected virtual void OnEnterGoal()
    {
    }

    protected virtual void OnLeaveGoal()
    {
    }

    protected virtual void MakeSubGoal() => Arbitrate();

    /// <summary>The goal's own deed, done when no sub-goal is left.</summary>
    protected virtual void InvokeAction()
    {
    }

    protected virtual void Finally()
    {
    }

    protected virtual AIGOALSTATE OnGoalEvaluation() => Until(subGoals.Count == 0);

    /// <summary>Asked while a sub-goal runs; "complete" breaks it off.</summary>
    protected virtual AIGOALSTATE OnSubGoalEvaluation()
    {
        if (subGoals is [{ forceGoal: false }, ..] && now - thinkingTime >= GetAICoreData().aiParameter.minThinkingTime)
        {
            thinkingTime = now;
            if (now - timeAfterStart > updateTick && Arbitrate())
            {
                return INCOMPLETE;
            }
        }

        return Until(subGoals.Count == 0);
    }

    protected virtual AIGOALSTATE OnGoalCompleted() => Until(!Arbitrate());

    protected static AIGOALSTATE Until(bool isDone) => isDone ? COMPLETE : INCOMPLETE;

    /// <summary>The goal lasts as long as the player is in this action.</summary>
    protected AIGOALSTATE While(CharacterBehaviour.ID action) => Until(control.GetCharacterBehaviour() != action);

    /// <summary>Lets the evaluator of a category push its goal if it wants to at all, rested or not.</summary>
    protected bool Force(Category category)
    {
        if (evaluators.Find(evaluator => evaluator.evaluatorCategory == category) is not { } forced
            || forced == currentEvaluator || forced.GetDesirability(character) <= 0)
        {
            return false;
        }

        Choose(forced);
        return true;
    }

    /// <summary>Pushes the plan that the table has for this class of goals; its moves lead to the target.</summary>
    protected void AddPlannedSubGoals(Vector3 target)
    {
        foreach (Type step in AIManager.Current.GetAISubGoal(GetType()) ?? [])
        {
            if (AIGoalFactory.Create(step, target) is { } goal)
            {
                AddSubGoal(goal);
            }
        }
    }

    /// <summary>Takes the player out of whatever stance he is in.</summary>
    protected void RunFree() => character.OrNull()?.skill.GetZanraBehaviour<CharacterMove>()?.StartMove();

    protected void LeaveDefstance()
    {
        if (control.GetCharacterBehaviour() == ID.Defstance)
        {
            RunFree();
        }
    }

    private void Choose(AIGoalEvaluator evaluator)
    {
        currentEvaluator = evaluator;
        ClearSubGoals();
        evaluator.AddGoal();
    }

    private void EnterFront()
    {
        if (subGoals is [{ initialize: false } front, ..])
        {
            front.OnEnter(character);
        }
    }

    private AIGOALSTATE ProcessSubGoals()
    {
        AIGOALSTATE last = COMPLETE;
        while (subGoals is [AIGoal front, ..])
        {
            EnterFront();
            if ((last = front.Process()) is INCOMPLETE or FAIL)
            {
                break;
            }

            subGoals.RemoveAt(0);
            front.OnLeave();
        }

        return last;
    }

    /// <summary>A candidate of one draw.</summary>
    public readonly record struct EvaluatorInfo(AIGoalEvaluator eval, double prob);
}
