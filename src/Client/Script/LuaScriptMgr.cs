/// <summary>The client's scripts. There is no script runtime yet: calls are noted once and answer nothing.</summary>
public sealed partial class LuaScriptMgr
{
    /// <summary>Takes the place of the earlier one.</summary>
    public LuaScriptMgr()
    {
        Instance = this;
    }

    /// <summary>The scripts' manager, or none before the client has started.</summary>
    public static LuaScriptMgr? Instance { get; private set; }

    /// <summary>Whether scripts can run.</summary>
    public bool IsOpen => false;

    /// <summary>Starts the runtime.</summary>
    public void Start() => Note(nameof(Start));

    /// <summary>Calls the function at a path such as "Game.PlayLobbySound".</summary>
    public object?[]? CallLuaFunction(string funcPath, params object?[] args)
    {
        Note(funcPath);
        return null;
    }

    /// <summary>Runs a script file.</summary>
    public void DoFile(string fileName) => Note(fileName);

    /// <summary>Tells the scripts of something that happened.</summary>
    public void DispatchLuaEvent(string name, params object[] arguments) => Note(name);

    /// <summary>The runtime's work of every frame.</summary>
    public void Update()
    {
    }

    /// <summary>The runtime's work after every frame.</summary>
    public void LateUpate()
    {
    }

    /// <summary>The runtime's work of every physics step.</summary>
    public void FixedUpdate()
    {
    }

    /// <summary>Looks up how scripts make vectors, colours and the like.</summary>
    public void OnBundleLoadedClass()
    {
    }

    /// <summary>Has the scripts collect what they no longer need.</summary>
    public void LuaGC(params string[] param)
    {
    }

    /// <summary>Ends the runtime.</summary>
    public void Destroy()
    {
        if (ReferenceEquals(Instance, this))
        {
            Instance = null;
        }
    }

    private static void Note(string what) => Log.WarnOnce($"There are no scripts yet: \"{what}\" does nothing.");
}
