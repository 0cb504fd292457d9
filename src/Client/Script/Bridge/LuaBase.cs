using Sideline;

/// <summary>The program's hold on a value of the scripts. Two holds on the same value are equal.</summary>
public abstract class LuaBase : IDisposable
{
    private readonly nint _identity;
    private LuaState? _state;

    /// <summary>Holds the value at a place of the state's stack.</summary>
    private protected LuaBase(LuaState state, int place)
    {
        LuaStack stack = state.L;
        _state = state;
        _identity = stack.IdentityAt(place);
        stack.PushCopy(place);
        Reference = state.Keep();
    }

    /// <summary>Holds nothing.</summary>
    private protected LuaBase()
    {
    }

    /// <summary>The collector's thread may not touch the state, so the release waits for the next frame.</summary>
    ~LuaBase()
    {
        if (_state is { IsOpen: true })
        {
            LuaScriptMgr.refGCList.Enqueue(new LuaRef(_state, Reference));
        }
    }

    /// <summary>False once it was released or its state was closed.</summary>
    public bool IsAlive => _state is { IsOpen: true };

    /// <summary>The number under which the state's registry keeps the value.</summary>
    public int Reference { get; }

    /// <summary>The state that the value lives in.</summary>
    public LuaState State => _state is { IsOpen: true } ? _state : throw new ObjectDisposedException(GetType().Name);

    /// <summary>Pushes the value; nil once it is gone.</summary>
    public void Push(LuaStack stack)
    {
        if (IsAlive)
        {
            stack.PushKept(Reference);
        }
        else
        {
            stack.PushNil();
        }
    }

    /// <summary>Lets the value go at once.</summary>
    public void Dispose()
    {
        _state?.Release(Reference);
        _state = null;
        GC.SuppressFinalize(this);
    }

    /// <inheritdoc/>
    public override bool Equals(object? obj)
        => ReferenceEquals(this, obj)
            || (obj is LuaBase { IsAlive: true } other && IsAlive && _identity == other._identity);

    /// <inheritdoc/>
    public override int GetHashCode() => _identity.GetHashCode();
}
