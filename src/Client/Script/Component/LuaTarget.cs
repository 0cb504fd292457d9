using Sideline;

/// <summary>
/// Gives its object a script: a module that returns a table. The table gets the values that the template names, takes
/// the object's steps, and can be called by name.
/// </summary>
public sealed partial class LuaTarget : Component
{
    public const string LuaFolder = "Quorra/Lua";
    public const string LuaJITFolder = "Quorra/LuaJIT";
    public const string DotLua = ".lua";
    public const string DotBD = ".bd";
    public const string FinalFix = DotLua + AfterFix + DotBD;
    public const char Dot = '.';
    public const char Separator = '/';
    public const string ArgsName = "args";
    public const string AssetBundleName = "lua.db";
    public const string AssetBundlePath = "assets/quorra/lua";
    public const string AfterFix = ".bytes";
    public const string JITAfterFix = "_JIT_TMP_CODE_GEN";
    public const string EventsName = "events";
    public const string DestroyRefsName = "DestroyRefs";
    public const string RefName = "TargetRef";
    public const bool useAssetBundle = true;

    /// <summary>The names of the functions by which a table takes part in events, by <see cref="LuaStep"/>.</summary>
    public static readonly string[] methodNames =
        [.. Enumerable.Range(0, StepCount).Select(index => Enum.GetName((LuaStep)index) ?? "")];

    /// <summary>The bit of each event in <see cref="methodFlag"/>.</summary>
    public static readonly long[] methodFlags = [.. Enumerable.Range(0, StepCount).Select(index => 1L << index)];

    /// <summary>The module, such as "Screens/Title" or "Screens.Title".</summary>
    [Names(NameKind.Script)]
    public string luaFileName = "";

    private const int StepCount = 60;

    private readonly List<int> varObjectsLookups = [];
    private long methodFlag;
    private bool everInit;
    private bool onQuit;

    /// <summary>The script's table; none while it is not loaded.</summary>
    public LuaTable? luaTable { get; private set; }

    /// <summary>The state that the script runs in; none when loading failed, and after the end.</summary>
    public LuaState? luaState { get; private set; }

    /// <summary>Whether the table is there.</summary>
    public bool luaSuccess => luaTable is not null;

    /// <summary>Whether loading was tried.</summary>
    public bool EverInit => everInit;

    public LuaStack L => luaState?.L ?? default;

    public ObjectTranslator? translator => luaState?.Translator;

    /// <summary>The number under which the state keeps the table.</summary>
    public int tableRef => luaTable?.Reference ?? 0;

    /// <summary>The place on the stack that stands for the state's registry.</summary>
    public int RegistryIndex => -10000;

    /// <summary>The game ends: the scripts are told so, or their state has closed before this object's turn.</summary>
    private bool IsOver => onQuit || luaTable is { IsAlive: false };

    /// <summary>The game goes on without what a script should have done, but whoever tries it out must hear of it.</summary>
    internal static void Report(string failure) => Sideline.Engine.Current.Report(new Problem(failure));

    /// <summary>
    /// Calls a function of the table with the table first, and returns its results or none. A function that is missing
    /// is logged; an error in it is a <see cref="LuaScriptException"/>.
    /// </summary>
    public object?[]? InvokeLuaMethod(string name, params object?[]? args)
    {
        if (IsOver)
        {
            return null;
        }

        if (luaTable is not { } table)
        {
            Log.Error($"lua file {luaFileName} not initialized when invoke method {name}");
            return null;
        }

        LuaState state = table.State;
        int handler = state.PushTraceback();
        try
        {
            if (PushFunction(table, name))
            {
                return state.Finish(handler, args, varObjectsLookups, self: table);
            }

            Report($"cannot find lua method [{name}] in script {luaFileName}");
            return null;
        }
        catch (Exception error) when (error is not LuaScriptException)
        {
            throw new LuaScriptException($"error on execute lua method [{name}] in script {luaFileName}", error);
        }
        finally
        {
            state.Restore(handler - 1);
        }
    }

    /// <summary>Calls a function if the table has it: a script defines only those in which it has something to do.</summary>
    public void Tell(string name, params object?[] args)
    {
        if (luaSuccess && HasMethod(name))
        {
            InvokeLuaMethod(name, args);
        }
    }

    /// <summary>
    /// Calls a function of the table; a template can bind a control to this with the function's name.
    /// </summary>
    public void InvokeLuaAction(string name) => InvokeLuaMethod(name);

    /// <summary>Calls a function of the table with a text.</summary>
    public void InvokeLuaAction(string name, string? text) => InvokeLuaMethod(name, [text]);

    /// <summary>Whether the table has a function of a name.</summary>
    public bool HasMethod(string name)
    {
        if (IsOver)
        {
            return false;
        }

        if (luaTable is not { } table)
        {
            Log.Error("lua not initialized: " + luaFileName);
            return false;
        }

        bool isThere = PushFunction(table, name);
        table.State.L.Pop();
        return isThere;
    }

    /// <summary>Pushes the table onto the state's stack, if it is there.</summary>
    public bool PushSelfTable()
    {
        if (luaTable is not { IsAlive: true })
        {
            return false;
        }

        luaTable.Push(L);
        return true;
    }

    /// <summary>
    /// Has the scripts forget the table before its scene ends, and lets go of its functions for controls.
    /// </summary>
    public void DestroyRefs()
    {
        if (!IsOver && luaTable is not null)
        {
            try
            {
                LuaScriptMgr.Instance?.CallLuaFunction("ClearLuaTable", luaTable);
            }
            catch (LuaScriptException error)
            {
                Report("<color=#0099ff>[Lua]</color>" + error.Message);
            }
        }

        ClearClick();
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        ManualInitLua();
        Tell(LuaStep.OnCreated);
    }

    /// <inheritdoc/>
    protected override void OnStart() => Tell(LuaStep.OnStart);

    /// <inheritdoc/>
    protected override void OnEnabled() => Tell(LuaStep.OnEnabled);

    /// <inheritdoc/>
    protected override void OnDisabled() => Tell(LuaStep.OnDisabled);

    /// <summary>The table is told first: once the mark is set, no call reaches it.</summary>
    protected override void OnQuit()
    {
        try
        {
            Tell(LuaStep.OnQuit);
        }
        finally
        {
            onQuit = true;
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        if (!luaSuccess)
        {
            return;
        }

        try
        {
            Tell(LuaStep.OnDestroyed);
        }
        finally
        {
            Unload();
        }
    }

    private static bool PushFunction(LuaTable table, string name)
    {
        LuaStack stack = table.State.L;
        table.Push(stack);
        stack.PushText(name);
        table.State.Index();
        return stack.TypeAt(-1) == LuaType.Function;
    }

    private void Tell(LuaStep step)
    {
        if ((methodFlag & methodFlags[(int)step]) != 0)
        {
            InvokeLuaMethod(methodNames[(int)step]);
        }
    }

    private void Unload()
    {
        foreach (Button button in Object.GetAllInChildren<Button>())
        {
            Utile.ClearBtnAllListen(button);
        }

        foreach (int handle in varObjectsLookups)
        {
            translator?.Release(handle);
        }

        varObjectsLookups.Clear();
        ClearClick();
        luaTable = null;
        luaState = null;
    }
}
