using System.Text;
using Sideline;

/// <summary>
/// The scripts' world: an interpreter that knows the program's classes and finds modules. Every call into it is
/// protected, leaves the stack as it was, and turns an error into a <see cref="LuaScriptException"/> with a traceback.
/// </summary>
public sealed class LuaState : IDisposable
{
    // What a call needs of the stack beside its arguments.
    private const int SpareRoom = 6;

    private readonly LuaMachine _machine = new() { Describe = Describe };
    private readonly Func<string, byte[]?> _findModule;
    private readonly int _traceback;
    private readonly int _index;
    private readonly int _assign;

    /// <param name="findModule">Gives the code of a module such as "Logic.Game", or none.</param>
    public LuaState(Func<string, byte[]?> findModule)
    {
        _findModule = findModule;
        Translator = new ObjectTranslator(this);
        L.TryCompile(Surroundings, "surroundings");
        PushFunction(LoadModule);
        PushFunction(Print);
        if (!L.TryCall(2, 3))
        {
            string? error = L.TextAt(-1);
            _machine.Dispose();
            throw new LuaScriptException(error);
        }

        _assign = L.Keep();
        _index = L.Keep();
        _traceback = L.Keep();
        L.PushGlobals();
        Globals = new LuaTable(this, -1);
        L.Pop();
        Translator.Open();
    }

    /// <summary>The stack on which values cross right now.</summary>
    public LuaStack L => _machine.Stack;

    public bool IsOpen => _machine.IsOpen;

    /// <summary>Moves values between the program and the stack.</summary>
    public ObjectTranslator Translator { get; }

    public LuaTable Globals { get; }

    /// <summary>How many tables and functions the program holds.</summary>
    public int HeldValues { get; private set; }

    // Modules come from the game's bundles alone, and nothing lets a script reach memory.
    private static ReadOnlySpan<byte> Surroundings => """
        local loadModule, log = ...
        cjson = assert(package.loadlib("liblua5.1-cjson.so.0", "luaopen_cjson"))()
        package.loaded.cjson = cjson
        package.loaders = { loadModule }
        package.loadlib, package.preload, package.loaded.ffi, newproxy, dofile, loadfile = nil

        function print(...)
          local words = {}
          for i = 1, select("#", ...) do words[i] = tostring((select(i, ...))) end
          log(table.concat(words, "\t"))
        end

        local trace, tostring = debug.traceback, tostring
        function traceback(message) return trace(tostring(message), 2) end

        return traceback, function(t, key) return t[key] end, function(t, key, value) t[key] = value end
        """u8;

    /// <summary>Runs source text and returns its results, or none. Byte code is refused.</summary>
    public object?[]? DoString(string text, string chunkName = "chunk")
    {
        using LuaFunction chunk = Compile(Encoding.UTF8.GetBytes(text), chunkName, isFromBundle: false);
        return chunk.Call();
    }

    /// <summary>Runs a module, also one that has run before, and returns its results.</summary>
    public object?[]? DoFile(string module)
    {
        byte[] code = _findModule(module) ?? throw new LuaScriptException("Lua file not find: " + module);
        using LuaFunction chunk = Compile(code, module, isFromBundle: true);
        return chunk.Call();
    }

    /// <summary>Makes a function of code without running it. Only what came out of a bundle may be byte code.</summary>
    public LuaFunction Compile(ReadOnlySpan<byte> code, string chunkName, bool isFromBundle)
    {
        try
        {
            return L.TryCompile(code, chunkName, isFromBundle)
                ? new LuaFunction(this, -1)
                : throw new LuaScriptException(L.TextAt(-1));
        }
        finally
        {
            L.Pop();
        }
    }

    /// <summary>The value at a path of names from the globals, such as "GameData.IsShieldGrade", or none.</summary>
    public object? Find(string path)
    {
        int top = L.Top;
        try
        {
            PushPath(path);
            return Translator.ValueAt(-1);
        }
        finally
        {
            Restore(top);
        }
    }

    /// <summary>Calls the function at a path of names from the globals. Answers false when there is none.</summary>
    public bool TryCall(string path, object?[] arguments, out object?[]? results)
    {
        int handler = PushTraceback();
        try
        {
            PushPath(path);
            bool isThere = L.TypeAt(-1) == LuaType.Function;
            results = isThere ? Finish(handler, arguments) : null;
            return isThere;
        }
        finally
        {
            Restore(handler - 1);
        }
    }

    public LuaTable NewTable()
    {
        L.PushNewTable();
        LuaTable table = new(this, -1);
        L.Pop();
        return table;
    }

    /// <summary>Makes a function of the program a global of the scripts.</summary>
    public void Register(LuaMethod method)
    {
        using LuaFunction function = NewFunction(method.func);
        Globals[method.name] = function;
    }

    /// <summary>
    /// Pushes any value as scripts see it. Returns the handle of one of the program's objects, else 0.
    /// </summary>
    public int Push(object? value) => Translator.Push(value);

    /// <summary>
    /// Frees all that scripts can no longer reach, and lets go of what they hold of destroyed objects.
    /// </summary>
    public void Collect()
    {
        Translator.ReleaseDestroyed();
        _machine.Collect();
    }

    /// <summary>Closes it, and empties the hot-fix slots that it filled.</summary>
    public void Dispose()
    {
        _machine.Dispose();
        Translator.Close();
    }

    internal LuaFunction NewFunction(LuaHostFunction body)
    {
        PushFunction(body);
        LuaFunction function = new(this, -1);
        L.Pop();
        return function;
    }

    internal void PushFunction(LuaHostFunction function) => _machine.Push(function);

    /// <summary>Begins a call, and returns the place of its handler of errors.</summary>
    internal int PushTraceback()
    {
        L.PushKept(_traceback);
        return L.Top;
    }

    /// <summary>Calls the function that lies above a handler, and takes both away.</summary>
    /// <param name="handler">The place of the handler.</param>
    /// <param name="arguments">What the function gets.</param>
    /// <param name="handles">Takes the handles of the program's objects among the arguments.</param>
    /// <param name="self">What it gets before the arguments, when it is called as a method.</param>
    internal object?[]? Finish(
        int handler, ReadOnlySpan<object?> arguments, List<int>? handles = null, LuaTable? self = null)
    {
        try
        {
            if (!L.TryGrow(arguments.Length + SpareRoom))
            {
                throw new LuaScriptException("Lua stack overflow");
            }

            self?.Push(L);
            foreach (object? argument in arguments)
            {
                if (Push(argument) is > 0 and int handle)
                {
                    handles?.Add(handle);
                }
            }

            PCall(handler, L.Top - handler - 1);
            return IsOpen && L.Top > handler ? Translator.ValuesFrom(handler + 1) : null;
        }
        finally
        {
            Restore(handler - 1);
        }
    }

    internal void PCall(int handler, int argumentCount)
    {
        if (!L.TryCall(argumentCount, LuaStack.AllResults, handler))
        {
            string? error = L.TextAt(-1);
            Restore(handler - 1);
            throw new LuaScriptException(error);
        }
    }

    /// <summary>
    /// Replaces a table and a key on top by the value. Only a metatable makes this a call into the scripts.
    /// </summary>
    internal void Index()
    {
        LuaStack stack = L;
        if (!stack.TryPushMetatable(-2))
        {
            stack.RawGet(-2);
            stack.Remove(-2);
            return;
        }

        stack.Pop();
        int handler = stack.Top - 1;
        stack.PushKept(_index);
        stack.Insert(handler);
        stack.PushKept(_traceback);
        stack.Insert(handler);
        PCall(handler, 2);
        stack.Remove(handler);
    }

    /// <summary>Sets a key of a table, and returns what <see cref="Push"/> returned for the value.</summary>
    internal int Assign(LuaTable table, object key, object? value)
    {
        int handler = PushTraceback();
        try
        {
            L.PushKept(_assign);
            table.Push(L);
            Push(key);
            int handle = Push(value);
            PCall(handler, 3);
            return handle;
        }
        finally
        {
            Restore(handler - 1);
        }
    }

    internal void Restore(int top)
    {
        if (IsOpen)
        {
            LuaStack stack = L;
            stack.Top = top;
        }
    }

    internal int Keep()
    {
        HeldValues++;
        return L.Keep();
    }

    internal void Release(int reference)
    {
        if (IsOpen)
        {
            HeldValues--;
            L.Release(reference);
        }
    }

    private static string Describe(Exception error)
        => error is LuaScriptException ? error.Message : $"{error.GetType().Name}: {error.Message}\n{error.StackTrace}";

    private static int Print(LuaStack stack)
    {
        Log.Info(stack.TextAt(1) ?? "");
        return 0;
    }

    private void PushPath(ReadOnlySpan<char> path)
    {
        LuaStack stack = L;
        stack.PushGlobals();
        foreach (Range name in path.Split('.'))
        {
            if (stack.TypeAt(-1) != LuaType.Table)
            {
                stack.Pop();
                stack.PushNil();
                return;
            }

            stack.PushText(path[name]);
            Index();
        }
    }

    private int LoadModule(LuaStack stack)
    {
        string module = stack.TextAt(1) ?? "";
        if (_findModule(module) is not { } code)
        {
            stack.PushText("\n\tLua file not find: " + module);
            return 1;
        }

        return stack.TryCompile(code, module, allowsByteCode: true) ? 1 : stack.Fail(stack.TextAt(-1) ?? "");
    }
}
