using Quorra;
using Sideline;
using Zanra.Engine;

/// <content>From the name of a module to its table.</content>
public sealed partial class LuaTarget
{
    /// <summary>Scripts may set this: it is called with the module's name before every load.</summary>
    public static LuaFunction? preLuaTargetFunction;

    /// <summary>Scripts may set this: it is called with the module's name and its table after every load.</summary>
    public static LuaFunction? postLuaTargetFunction;

    // Where a script finds its component among its values, unless the template gives that name to something else.
    private const string SelfName = "target";

    private static LuaTable? s_chunks;

    /// <summary>Whether the table of compiled modules exists.</summary>
    public static bool everSetupCache => s_chunks is { IsAlive: true };

    /// <summary>The number under which the state keeps the table of compiled modules.</summary>
    public static int CacheRegistryIndex => s_chunks?.Reference ?? 0;

    /// <summary>The path of the asset that holds a module; its bundle has the same name and the usual ending.</summary>
    public static string AssetOf(string module)
    {
        string path = (
            module.EndsWith(DotLua, StringComparison.Ordinal)
                ? module[..^DotLua.Length]
                : module).Replace(Dot, Separator);
        string home = module.StartsWith(LuaFolder, StringComparison.Ordinal)
            ? LuaJITFolder + path[LuaFolder.Length..]
            : LuaJITFolder + Separator + path;
        return $"assets/{home}{DotLua}{AfterFix}".ToLowerInvariant();
    }

    /// <summary>The code of a module out of its bundle, or none.</summary>
    public static byte[]? GetLuaContentFromAssetBundle(string? module)
    {
        if (string.IsNullOrEmpty(module))
        {
            return null;
        }

        string asset = AssetOf(module);
        return ResourceManager.Instance.LoadBundle(asset + DotBD)?.Load(asset, typeof(TextAsset)) is TextAsset text
            ? Launcher.Inst.LuaDecrypt(text.Bytes.ToArray())
            : null;
    }

    /// <summary>Reads and compiles a module ahead of its use, also when that was done before.</summary>
    public static void Preload(string? module)
    {
        if (LuaScriptMgr.Instance?.lua is not { } state)
        {
            return;
        }

        if (string.IsNullOrEmpty(module))
        {
            Log.Error("lua file name is empty");
            return;
        }

        Load(state, module, searchesCache: false)?.Dispose();
    }

    /// <summary>Loads the script now, for an object that has not been active yet. No step is called.</summary>
    public void ManualInitLua()
    {
        InitLua();
        (storedObjects, storedSingle, storedStrings, storedIndex) = ([], [], [], []);
    }

    /// <summary>Compiles code and leaves it on the state's stack; nothing runs.</summary>
    public void ManualInitLuaWithContent(byte[] bytes, string chunkName)
        => LuaScriptMgr.Instance?.lua?.L.TryCompile(bytes, chunkName);

    /// <summary>Forgets the table, and reads and runs the module again.</summary>
    public void Reload()
    {
        if (LuaScriptMgr.Instance?.lua is not { } state)
        {
            return;
        }

        everInit = false;
        luaTable?.Dispose();
        luaTable = null;
        Chunks(state)[luaFileName] = null;
        InitLua();
    }

    private static LuaTable Chunks(LuaState state)
        => s_chunks is { IsAlive: true } ? s_chunks : s_chunks = state.NewTable();

    private static LuaFunction? Load(LuaState state, string module, bool searchesCache)
    {
        if (searchesCache && Chunks(state)[module] is LuaFunction known)
        {
            return known;
        }

        if (GetLuaContentFromAssetBundle(module) is not { } code)
        {
            Report("Lua file not find: " + module);
            return null;
        }

        try
        {
            LuaFunction chunk = state.Compile(code, module, isFromBundle: true);
            Chunks(state)[module] = chunk;
            return chunk;
        }
        catch (LuaScriptException error)
        {
            LogFailure(module, error.Message);
            return null;
        }
    }

    private static void LogFailure(string module, string error)
        => Report($"error occurred while load file: {module}, error: {error}");

    /// <summary>The last thing that a module gives: its table, or else as a rule the text of what went wrong.</summary>
    private static object? RunModule(LuaFunction chunk)
    {
        try
        {
            return chunk.Call() is { } results ? results[^1] : "lua script file returns nothing: ";
        }
        catch (LuaScriptException error)
        {
            return error.Message;
        }
    }

    private void InitLua()
    {
        if (everInit)
        {
            return;
        }

        everInit = true;
        if (LuaScriptMgr.Instance?.lua is not { } state)
        {
            Log.Error("Lua script manager is null when load file: " + luaFileName);
            return;
        }

        if (string.IsNullOrEmpty(luaFileName))
        {
            Log.Error("Lua file name is empty");
            return;
        }

        Schedule.InsertScheduleChunk();
        luaState = state;
        string module = luaFileName;
        preLuaTargetFunction?.Call(module);
        using LuaFunction? chunk = Load(state, luaFileName, searchesCache: true);
        if (chunk is null)
        {
            return;
        }

        object? result = RunModule(chunk);
        if (result is not LuaTable table)
        {
            LogFailure(luaFileName, result as string ?? "lua target unsupport: " + ScriptArgument.Describe(result));
            luaState = null;
            return;
        }

        luaTable = table;
        HandOverValues(table);
        FindSteps(table);
        postLuaTargetFunction?.Call(module, table);
    }

    private void HandOverValues(LuaTable table)
    {
        using LuaTable? args = table[ArgsName] as LuaTable;
        if (args is null)
        {
            return;
        }

        if (values.Length > 0)
        {
            valueMap = values.GroupBy(value => value.name).ToDictionary(same => same.Key, same => same.Last().Value);
        }

        foreach ((string name, object? value) in valueMap.Prepend(new(SelfName, this)))
        {
            if (value is not null && table.State.Assign(args, name, value) is > 0 and int handle)
            {
                varObjectsLookups.Add(handle);
            }
        }
    }

    private void FindSteps(LuaTable table)
    {
        LuaStack stack = L;
        table.Push(stack);
        for (stack.PushNil(); stack.Next(-2); stack.Pop())
        {
            if (stack.TypeAt(-1) == LuaType.Function && stack.TextAt(-2) is { Length: > 0 } name
                && Array.IndexOf(methodNames, name) is >= 0 and int step)
            {
                methodFlag |= methodFlags[step];
            }
        }

        stack.Pop();
    }
}
