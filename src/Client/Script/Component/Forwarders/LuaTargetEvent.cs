using Sideline;

/// <summary>A call of a script's function with one fixed argument, set up in a template.</summary>
public sealed class LuaTargetEvent : Component
{
    public string methodName = "";
    public ArgsType argsType;
    public int intArg;
    public float floatArg;
    public string stringArg = "";
    public Destroyable? engineObjectArg;

    /// <summary>Which of the fields is the argument.</summary>
    public enum ArgsType
    {
        _null = 0,
        _int = 1,
        _float = 2,
        _string = 3,
        _engineObject = 4,
    }

    /// <summary>Makes the call in a script.</summary>
    public void Invoke(LuaTarget? target)
    {
        object?[]? arguments = argsType switch
        {
            ArgsType._null => [],
            ArgsType._int => [intArg],
            ArgsType._float => [floatArg],
            ArgsType._string => [stringArg],
            ArgsType._engineObject => [engineObjectArg],
            _ => null,
        };
        if (target != null && arguments is not null)
        {
            target.InvokeLuaMethod(methodName, arguments);
        }
    }
}
