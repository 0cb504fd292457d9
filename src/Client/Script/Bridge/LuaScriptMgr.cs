using Sideline;

/// <summary>
/// Owns the one state of the client's scripts, and is the program's way into them. Until <see cref="Start"/> every
/// call answers nothing, so that a match can be played without scripts.
/// </summary>
public sealed class LuaScriptMgr
{
    /// <summary>The module that defines all the others.</summary>
    public const string BootModule = "Boot";

    /// <summary>Orders to let go of script values whose holders the program's collector has found.</summary>
    public static readonly MyThreadSafeQueue refGCList = new();

    private const string LobbyRoot = "ZanraGame_Main";

    private readonly List<object> m_oTempGCList = [];
    private readonly Dictionary<string, LuaBase> dict = new(StringComparer.Ordinal);
    private LuaFunction? updateFunc;
    private LuaFunction? _lateUpdate;
    private LuaFunction? _fixedUpdate;

    /// <summary>Takes the place of the earlier one.</summary>
    public LuaScriptMgr()
    {
        Instance = this;
    }

    /// <summary>The scripts' manager, or none before the client has started.</summary>
    public static LuaScriptMgr? Instance { get; private set; }

    /// <summary>The scripts' manager, which must be there.</summary>
    public static LuaScriptMgr Current
        => Instance ?? throw new InvalidOperationException("The client has not started.");

    /// <summary>The scripts' state; none before the start and after the end.</summary>
    public LuaState? lua { get; private set; }

    /// <summary>Whether scripts run.</summary>
    public bool IsOpen => lua is not null;

    /// <summary>Opens the state and runs the boot script, unless that was done.</summary>
    public void Start()
    {
        if (lua is not null)
        {
            return;
        }

        lua = new LuaState(LuaTarget.GetLuaContentFromAssetBundle);
        lua.DoFile(BootModule);
        OnBundleLoadedClass();
    }

    /// <summary>
    /// Looks up the scripts' functions for every frame, and how they make vectors, colours and the like.
    /// </summary>
    public void OnBundleLoadedClass()
    {
        lua?.Translator.ValueTypes.Bind();
        updateFunc = lua?.Find("Update") as LuaFunction;
        _lateUpdate = lua?.Find("LateUpdate") as LuaFunction;
        _fixedUpdate = lua?.Find("FixedUpdate") as LuaFunction;
    }

    /// <summary>
    /// Calls the function at a path such as "Game.PlayLobbySound" and returns its results, or none when it gives none.
    /// A missing function is a <see cref="LuaScriptException"/> like any error in it.
    /// </summary>
    public object?[]? CallLuaFunction(string name, params object?[] args)
    {
        if (lua is null)
        {
            return null;
        }

        if (dict.GetValueOrDefault(name) is LuaFunction { IsAlive: true } known)
        {
            return known.Call(args);
        }

        return lua.TryCall(name, args, out object?[]? results)
            ? results
            : throw new LuaScriptException("cound not find lua function in path: " + name);
    }

    /// <summary>The table at a path, or none. It is looked up once, and shared by all who ask.</summary>
    public LuaTable? GetLuaTable(string name) => Remembered<LuaTable>(name);

    /// <summary>The function at a path, or none and an error in the log. It is looked up once.</summary>
    public LuaFunction? GetLuaFunction(string name)
    {
        LuaFunction? function = Remembered<LuaFunction>(name);
        if (function is null && IsOpen)
        {
            Log.Error($"Lua function {name} not exists");
        }

        return function;
    }

    /// <summary>Runs a module such as "Logic/Game".</summary>
    public object?[]? DoFile(string fileName) => lua?.DoFile(fileName);

    /// <summary>Runs source text.</summary>
    public object?[]? DoString(string text) => lua?.DoString(text);

    /// <summary>Tells the scripts of something that happened.</summary>
    public void DispatchLuaEvent(string ename, params object?[] objs)
        => CallLuaFunction("__DispatchLuaEvent", [ename, .. objs]);

    /// <summary>Gives the scripts their frame, and lets go of the values that the program has dropped.</summary>
    public void Update()
    {
        CallWithSteps(updateFunc);
        refGCList.DequeueAll(m_oTempGCList);
        foreach (object item in m_oTempGCList)
        {
            if (item is LuaRef dropped)
            {
                dropped.L.Release(dropped.reference);
            }
        }

        m_oTempGCList.Clear();
    }

    /// <summary>The scripts' work after every frame.</summary>
    public void LateUpate() => CallWithSteps(_lateUpdate);

    /// <summary>The scripts' work of every physics step.</summary>
    public void FixedUpdate() => _fixedUpdate?.Call();

    /// <summary>Before the lobby's scene ends: has the scripts forget its screens.</summary>
    public void PrepareSwitchSceneGC()
    {
        if (Scene.Find(LobbyRoot) is not { } lobby)
        {
            return;
        }

        foreach (LuaTarget target in lobby.GetAllInChildren<LuaTarget>(inactiveToo: true))
        {
            target.DestroyRefs();
        }

        LuaGC();
    }

    /// <summary>Has the scripts collect what they no longer need.</summary>
    public void LuaGC(params string[] param) => lua?.Collect();

    /// <summary>Closes the state.</summary>
    public void Destroy()
    {
        lua?.Dispose();
        lua = null;
        dict.Clear();
        refGCList.DequeueAll([]);
        if (ReferenceEquals(Instance, this))
        {
            Instance = null;
        }
    }

    private static void CallWithSteps(LuaFunction? function)
    {
        if (function is not { IsAlive: true })
        {
            return;
        }

        int handler = function.BeginPCall();
        function.State.L.PushNumber(Time.Delta);
        function.State.L.PushNumber(Time.RealDelta);
        function.PCall(handler, 2);
        function.EndPCall(handler);
    }

    private T? Remembered<T>(string path)
        where T : LuaBase
    {
        if (dict.GetValueOrDefault(path) is T { IsAlive: true } known)
        {
            return known;
        }

        T? found = lua?.Find(path) as T;
        if (found is not null)
        {
            dict[path] = found;
        }

        return found;
    }
}
