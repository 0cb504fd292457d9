/// <summary>The way through the screens: the one that is shown, and those that lie behind it. It opens none yet.</summary>
public sealed partial class UIContextMgr : Manager
{
    /// <summary>Opens a screen above the present one.</summary>
    public static void Push(UIContext context, Action? stopAfter = null, Action? openAfter = null) => Note(context);

    /// <summary>Loads a screen ahead of time.</summary>
    public static void PreLoad(UIContext context) => Note(context);

    private static void Note(UIContext context) => Log.WarnOnce($"There are no screens yet: \"{context.LoadPath}\" stays closed.");
}
