/// <summary>The windows above the screens. It opens none yet.</summary>
public sealed partial class KoPOPWINMgr : Manager
{
    public static readonly List<string> winLoadedList = [];
    public static readonly Dictionary<string, KoWINUIBehaviour> npopMgr = new(StringComparer.Ordinal);

    /// <summary>Opens a window unless it is open.</summary>
    public static void ShowPOPWin(WUIContext context, Action? action = null)
        => Log.WarnOnce($"There are no windows yet: \"{context.LoadPath}\" stays closed.");
}
