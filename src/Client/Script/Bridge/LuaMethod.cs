using Sideline;

/// <summary>A function of the program under the name by which scripts know it.</summary>
public readonly record struct LuaMethod(string name, LuaHostFunction func)
{
    /// <summary>Everything that <see cref="Decorate"/> has made.</summary>
    public static readonly List<LuaHostFunction> storedFunctionList = [];

    /// <summary>A function that throws nothing: the error's text is raised in the script that called it.</summary>
    public static LuaHostFunction Decorate(LuaHostFunction f)
    {
        LuaHostFunction decorated = stack =>
        {
            try
            {
                return f(stack);
            }
            catch (Exception error)
            {
                return stack.Fail(error.Message);
            }
        };
        storedFunctionList.Add(decorated);
        return decorated;
    }
}
