/// <summary>
/// Whether the game was started for a developer. Only the command line says so: no setting, table or server can, and
/// nothing of an earlier run counts.
/// </summary>
public static class DeveloperMode
{
    /// <summary>Whether the tools may be opened.</summary>
    public static bool IsOn { get; private set; }

    /// <summary>Lets the tools be opened until the game ends.</summary>
    public static void Begin()
    {
        IsOn = true;
        GlobalConfigureManager.OPEN_DEBUG_LOG = true;
        _ = TypeDebugManager.instance;
    }

    /// <summary>Whether a feature is there for developers alone, whatever a server says.</summary>
    public static bool Owns(FunTag feature) => feature is FunTag.InGameLog or FunTag.Activity_GameTool;
}
