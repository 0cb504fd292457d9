/// <summary>A function of the script state that the program holds on to.</summary>
public abstract class LuaFunction
{
    /// <summary>Calls the function and returns all its results, or none. A script's error arrives as an exception.</summary>
    public abstract object?[]? Call(params object?[] arguments);
}
