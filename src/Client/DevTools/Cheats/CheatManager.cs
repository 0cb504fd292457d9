using Sideline;

/// <summary>
/// Makes a command of every function of a script, for developers in the lobby. The panel opens and closes with its key.
/// </summary>
public sealed class CheatManager : Component
{
    public const string cheatModulePath = "assets/zanralobby/CheatTest/CheatModule.prefab";

    /// <summary>Holds the commands.</summary>
    public CheatPanel cheatPanel = null!;
    public LuaTarget target = null!;

    /// <summary>What a script's table holds beside its commands.</summary>
    private static readonly string[] s_otherNames = ["Start", LuaTarget.ArgsName, .. LuaTarget.methodNames];

    /// <summary>Cheats change nothing that the server knows of.</summary>
    public static bool IsCheatNotAllowed() => true;

    /// <summary>Scripts may ask for the panel, but only its key and its button open it.</summary>
    public static void OpenCheat()
    {
    }

    public void Init(LuaTable table)
        => cheatPanel.InitCheatBtns(target, [.. table.Keys.OfType<string>().Except(s_otherNames)]);

    public void SwitchCheat()
    {
        Log.Info("switchCheat");
        cheatPanel.Object.Active = !cheatPanel.Object.Active;
    }

    protected override void OnStart()
    {
        if (target.luaTable is { } table)
        {
            Init(table);
        }
    }
}
