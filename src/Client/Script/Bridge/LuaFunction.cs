/// <summary>A function of the scripts. Once it is released, or its state is closed, a call does nothing.</summary>
public class LuaFunction : LuaBase
{
    internal LuaFunction(LuaState state, int place)
        : base(state, place)
    {
    }

    /// <summary>For a function that is written in C# and overrides <see cref="Call"/>.</summary>
    protected LuaFunction()
    {
    }

    /// <summary>
    /// Calls it and returns all its results, or none. Its error arrives as a <see cref="LuaScriptException"/>.
    /// </summary>
    public virtual object?[]? Call(params object?[] arguments)
        => IsAlive ? State.Finish(BeginPCall(), arguments) : null;

    /// <summary>
    /// Begins a call that allocates nothing: push the arguments next. Returns what the further steps need.
    /// </summary>
    public int BeginPCall()
    {
        int handler = State.PushTraceback();
        Push(State.L);
        return handler;
    }

    /// <summary>Calls it with the arguments that were pushed, and leaves its results on the stack.</summary>
    public void PCall(int handler, int argumentCount) => State.PCall(handler, argumentCount);

    /// <summary>Drops the results.</summary>
    public void EndPCall(int handler)
    {
        if (IsAlive)
        {
            State.Restore(handler - 1);
        }
    }
}
