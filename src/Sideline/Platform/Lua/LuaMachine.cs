using System.Runtime.InteropServices;
using static Sideline.LuaJit;

namespace Sideline;

/// <summary>One interpreter of Lua 5.1 with its standard libraries. It belongs to the thread that uses it.</summary>
public sealed unsafe class LuaMachine : IDisposable
{
    // Scripts and the program calling each other some 2,000 deep would overflow the thread's own stack.
    private const int DeepestCall = 200;
    private const int CollectAll = 2;

    private readonly List<LuaHostFunction> _functions = [];
    private readonly nint _main;
    private readonly int _guard;
    private GCHandle _self;
    private int _depth;

    /// <summary>Starts it, or throws when the machine lacks the interpreter.</summary>
    public LuaMachine()
    {
        Load();
        _main = luaL_newstate();
        _self = GCHandle.Alloc(this);
        Stack = new LuaStack(_main);
        luaL_openlibs(_main);
        Stack.TryCompile(Guard, "guard");
        Stack.TryCall(Stack.Fail(""), 1);
        _guard = Stack.Keep();
    }

    /// <summary>
    /// The stack of the script thread that runs: a coroutine's while it calls the program, else the main one.
    /// </summary>
    public LuaStack Stack { get; private set; }

    /// <summary>False once it was closed.</summary>
    public bool IsOpen { get; private set; } = true;

    /// <summary>Words what a host function throws for the script that called it.</summary>
    public Func<Exception, string> Describe { get; set; } = error => error.Message;

    // A host function cannot raise an error itself: it returns a mark and a message, and this raises it.
    private static ReadOnlySpan<byte> Guard => """
        local failed, error, select = ..., error, select
        local function check(...)
          if (...) == failed then error(select(2, ...), 2) end
          return ...
        end
        return function(host) return function(...) return check(host(...)) end end
        """u8;

    /// <summary>Pushes a function of the program. It is kept until the machine closes.</summary>
    public void Push(LuaHostFunction function)
    {
        Stack.PushKept(_guard);
        lua_pushlightuserdata(Stack.Handle, GCHandle.ToIntPtr(_self));
        Stack.PushNumber(_functions.Count);
        _functions.Add(function);
        lua_pushcclosure(Stack.Handle, &Enter, 2);
        Stack.TryCall(1, 1);
    }

    /// <summary>Frees everything that scripts can no longer reach.</summary>
    public void Collect() => _ = lua_gc(Stack.Handle, CollectAll, 0);

    /// <summary>Closes it. When a script is the caller, the memory goes only with the process.</summary>
    public void Dispose()
    {
        if (!IsOpen)
        {
            return;
        }

        IsOpen = false;
        if (_depth == 0)
        {
            lua_close(_main);
            _self.Free();
        }
    }

    [UnmanagedCallersOnly]
    private static int Enter(nint thread)
    {
        LuaStack stack = new(thread);
        return GCHandle.FromIntPtr(
            (nint)lua_touserdata(thread, FirstUpvalue)).Target is LuaMachine { IsOpen: true } machine
            ? machine.Run(machine._functions[(int)stack.NumberAt(SecondUpvalue)], stack)
            : 0;
    }

    private int Run(LuaHostFunction function, LuaStack stack)
    {
        LuaStack outer = Stack;
        Stack = stack;
        _depth++;
        try
        {
            return _depth > DeepestCall
                ? stack.Fail("Scripts and the program call each other too deep.")
                : function(stack);
        }
        catch (Exception error)
        {
            return stack.Fail(Describe(error));
        }
        finally
        {
            _depth--;
            Stack = outer;
        }
    }
}
