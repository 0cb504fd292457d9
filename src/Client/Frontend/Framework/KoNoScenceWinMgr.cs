/// <summary>The screens that are loaded, by the paths of their templates.</summary>
public static partial class KoNoScenceWinMgr
{
    public static readonly List<string> LoadedList = [];
    public static readonly Dictionary<string, KoUIBehaviour> noScenceMgr = new(StringComparer.Ordinal);

    /// <summary>Grows with every screen that is handed out.</summary>
    public static int callIndex;
}
