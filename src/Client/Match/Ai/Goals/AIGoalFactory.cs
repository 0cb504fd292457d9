using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Makes the goals that the table of plans names.</summary>
public static class AIGoalFactory
{
    /// <summary>Knows no names, unless a script teaches it some.</summary>
    public static AIGoal? Create(string goalName) => null;

    /// <summary>The class of goals of this name; a name that is none is reported.</summary>
    internal static Type? ClassNamed(string name)
    {
        if (typeof(AIGoal).Assembly.GetType($"Zanra.{name}") is { } type && type.IsSubclassOf(typeof(AIGoal)))
        {
            return type;
        }

        Log.Error($"aisubgoalconfig.csv: there is no goal \"{name}\".");
        return null;
    }

    /// <summary>A move to the target, or a goal that needs to be told nothing; <c>null</c> for any other.</summary>
    internal static AIGoal? Create(Type goal, Vector3 target)
        => goal == typeof(AIGoalMove) ? new AIGoalMove(target) : goal.GetConstructor([])?.Invoke(null) as AIGoal;
}
