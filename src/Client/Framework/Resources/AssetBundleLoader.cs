using Quorra;
using Sideline;

/// <summary>The client's way to load assets by their paths.</summary>
public static partial class AssetBundleLoader
{
    private const string TextBundle = "assets/zanralobby/text/text";
    private const string TableBundle = "assets/zanralobby/text/tables";

    private static ResourceManager? Manager => AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource);

    /// <summary>The asset at a path, or none.</summary>
    public static T? LoadAsset<T>(string assetPath)
        where T : class, IAsset
        => Manager?.LoadAsset<T>(assetPath);

    /// <summary>An asset out of a bundle that holds several, or none.</summary>
    public static T? LoadAsset<T>(string bundlePath, string assetName)
        where T : class, IAsset
        => Manager?.LoadAsset<T>(bundlePath, assetName);

    /// <summary>Whether the content has something at a path that a bundle goes by, such as a screen or a scene.</summary>
    public static bool Has(string assetPath)
        => Manager is { } manager && manager.AssetBundleManifest?.Has(manager.BundleOf(assetPath)) == true;

    /// <summary>Has other threads read the bundle at a path and what it needs, because they are needed soon.</summary>
    public static void ReadAhead(string assetPath) => Manager?.ReadAhead(assetPath);

    /// <summary>The template of an object with its components, or none.</summary>
    public static Template? LoadPrefab(string assetPath) => LoadAsset<Template>(assetPath);

    /// <summary>
    /// Copies a template that the game cannot do without, and answers a component of its first object.
    /// </summary>
    public static T Copy<T>(string assetPath, SceneObject? parent = null)
        where T : class
        => (LoadPrefab(assetPath) ?? throw new FileNotFoundException($"The content lacks \"{assetPath}\"."))
            .Copy<T>(parent);

    /// <summary>The asset at a path if it is of a type known only at run time.</summary>
    public static IAsset? LoadAssetWithType(string assetPath, Type? type)
        => Manager?.LoadAssetWithType(assetPath, type);

    /// <summary>Every asset of a type in the bundle at a path, or none when there is no such bundle.</summary>
    public static List<T>? LoadAllAsset<T>(string assetPath)
        where T : class, IAsset
        => Manager?.LoadAllAsset<T>(assetPath);

    /// <summary>Whether a picture lies in one bundle with all others of its folder.</summary>
    public static bool CheckSpriteAtlas(string assetPath)
        => assetPath.StartsWith("assets/zanralobby/res/images/", StringComparison.OrdinalIgnoreCase)
            || assetPath.StartsWith($"Assets/ZanraShare/Localization/{Ko.LocalUserData.language}/Images/",
                StringComparison.OrdinalIgnoreCase);

    /// <summary>A text by folder and file name; those of the lobby are already in memory.</summary>
    public static TextAsset? LoadTextAsset(string path, string name)
        => TryFindInMemory(KeyOf(name), path + name, out TextAsset? text) ? text : LoadAsset<TextAsset>(path + name);

    /// <summary>Finds a text of the lobby. One that is known by its name alone is loaded from its bundle.</summary>
    private static bool TryFindInMemory(string key, string assetPath, out TextAsset? text)
    {
        bool isText = PublicDataManager.LocalTextData.TryGetValue(key, out text);
        bool isKnown = isText || PublicDataManager.LocalTableData.TryGetValue(key, out text);
        if (isKnown)
        {
            text ??= LoadAsset<TextAsset>(isText ? TextBundle : TableBundle, assetPath);
        }

        return isKnown;
    }

    private static string KeyOf(string name)
    {
        int dot = name.LastIndexOf('.');
        return (dot > 0 ? name[..dot] : name).ToLowerInvariant();
    }
}
