/// <summary>An error of a script. The message holds the script's own text and its traceback.</summary>
public sealed class LuaScriptException : Exception
{
    public LuaScriptException(string? message, Exception? inner = null)
        : base(message ?? "Unknown Lua Error", inner)
    {
        Source = "";
    }
}
