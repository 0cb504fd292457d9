using System.Collections;

/// <summary>What woven methods call once one of their two slots is set.</summary>
public static class HookCall
{
    /// <summary>
    /// Runs the hook and returns its results, or runs the fix and returns none: "go on with the body".
    /// </summary>
    public static object?[]? Enter(LuaFunction? hook, LuaFunction? fix, object?[] arguments)
    {
        if (hook is not null)
        {
            return hook.Call(arguments) ?? [];
        }

        fix?.Call(arguments);
        return null;
    }

    /// <summary>A result as the method's own type. A hook that returns nothing at all makes its method fail.</summary>
    public static T Result<T>(object?[] results, int index) => index < results.Length
        ? ScriptValue.To<T>(results[index])
        : throw new InvalidOperationException(
            $"The hook returned {results.Length} values, and value {index + 1} is needed.");

    /// <summary>
    /// Has a routine wait for the one that its hook has returned, if it did, and says so. Either is its last step.
    /// </summary>
    public static bool Replace<T>(object?[] results, ref T? wait)
    {
        if (results is not [IEnumerator and T steps, ..])
        {
            return false;
        }

        wait = steps;
        return true;
    }

    /// <summary>Writes a result back to a by-reference parameter.</summary>
    public static void Assign<T>(object?[] results, int index, ref T target) => target = Result<T>(results, index);
}
