using Sideline;

/// <summary>The sparkle on something that was earned.</summary>
internal static class ResultEffect
{
    /// <summary>Loads an effect and puts it on an object, if that is still there.</summary>
    public static void Put(string template, SceneObject holder) => AssetBundleLoader.LoadPrefab(template, loaded =>
    {
        if (holder != null)
        {
            loaded.FirstOrDefault()?.Copy(holder);
        }
    });
}
