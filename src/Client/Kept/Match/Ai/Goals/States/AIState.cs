using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>
/// The base of a state that drives one goal of its own making. The game's own states are goals instead.
/// </summary>
public class AIState
{
    public static readonly PathPlanner planner = new();

    public readonly Ball? ball = Ball.Instance;
    public Character? character;
    public string? aiStateName;
    public string? directive;
    public AIBehaviourControl? control;

    /// <summary>A draw from 0 to 100, by which <see cref="MakeSequence"/> may choose.</summary>
    public float prob;

    public AIGoal? curGoal;

    private AIGoal.AIGOALSTATE _state;

    public Transform rim => Stage.Current.rim;

    public virtual void UpdateAIState()
    {
        if (_state is FAIL or COMPLETE)
        {
            _state = INCOMPLETE;
            Activate();
        }
    }

    public virtual void OnEnter(Character character)
        => (this.character, control, curGoal) = (character, character.aiBehaviourControl, null);

    public virtual void OnLeave()
    {
        curGoal?.OnDestroy();
        curGoal = null;
    }

    /// <summary>Sets <see cref="curGoal"/>, and answers whether it did.</summary>
    public virtual bool MakeSequence() => false;

    public void Activate()
    {
        prob = Chance.Play.Range(0f, 100f);
        MakeSequence();
        curGoal?.Activate();
    }

    public void DoLogic()
    {
        if (character == null || !AIControlUtil.IsInputPossible(character))
        {
            return;
        }

        if (curGoal is null)
        {
            Activate();
        }

        _state = curGoal?.Process() ?? _state;
        UpdateAIState();
    }
}
