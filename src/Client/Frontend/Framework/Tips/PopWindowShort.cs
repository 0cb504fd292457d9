using Sideline;

/// <summary>Keeps the short notices of scripts, of which several can be seen at once.</summary>
public sealed class PopWindowShort : View
{
    private const string TemplatePath = "assets/zanralobby/res/prefab/popwin/popwinii/POPShorUI.prefab";

    private static PopWindowShort? instance_;

    private readonly List<POPWindowShortUI> shortUIPool = [];

    public static PopWindowShort instance => instance_ = instance_.OrNull()
        ?? Scene.Find<PopWindowShort>()
        ?? new SceneObject(nameof(PopWindowShort)).Add<PopWindowShort>();

    /// <summary>A notice that is not in use; none only when its template is missing.</summary>
    public POPWindowShortUI? GetShortUI()
    {
        if (shortUIPool.FindLast(cell => cell != null && !cell.isActive) is { } free)
        {
            return free;
        }

        POPWindowShortUI? made = AssetBundleLoader.LoadPrefab(TemplatePath)?.Copy<POPWindowShortUI>();
        if (made != null)
        {
            made.Object.Name = "PopShorUI";
            shortUIPool.Add(made);
        }

        return made;
    }

    /// <summary>Nothing: a notice is free again once it has closed.</summary>
    public void PushShortUI()
    {
    }
}
