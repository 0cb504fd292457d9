/// <summary>Tells the windows that are shown by their class where templates come from.</summary>
public static class UIWindowBind
{
    private static bool IsBind;

    /// <summary>Has them come from the bundles, unless this was said before.</summary>
    public static void Bind()
    {
        if (!IsBind)
        {
            IsBind = true;
            UIWindowMgr.delegateSyncLoadUI = AssetBundleLoader.LoadPrefab;
        }
    }
}
