using System.Collections;
using System.Text;
using Sideline;

/// <summary>The older way to load, from resource folders alone, with a few operations on files.</summary>
public sealed class AssetBundleManager : Component
{
    private static AssetBundleManager? s_instance;

    private readonly Dictionary<string, Bundle> assetBundleByName = new(StringComparer.Ordinal);

    /// <summary>The one instance, created on first use.</summary>
    public static AssetBundleManager instance
    {
        get
        {
            if (s_instance == null)
            {
                new SceneObject("_AssetBundleManager").Add<AssetBundleManager>();
            }

            return s_instance!;
        }
    }

    /// <summary>Whether the preparation has run.</summary>
    public bool isInited { get; private set; }

    /// <summary>Prepares; there is nothing to wait for.</summary>
    public IEnumerator DoInit()
    {
        isInited = true;
        yield break;
    }

    /// <summary>Forgets the bundles that were registered.</summary>
    public void Initialize() => assetBundleByName.Clear();

    /// <summary>The folder of this platform's bundles.</summary>
    public string GetPlatformFolderName() => "Android/";

    /// <summary>The part of a path that follows the resource folder.</summary>
    public string GetResourcesPath(string path) => BuiltInResources.PathIn(path);

    /// <summary>The asset in a resource folder, or none.</summary>
    public T? Load<T>(string assetPath, bool findLog = false)
        where T : class, IAsset
        => BuiltInResources.Load<T>(GetResourcesPath(assetPath));

    /// <summary>Every asset of a type below a resource folder.</summary>
    public List<T> LoadAll<T>(string folderPath)
        where T : class, IAsset
        => BuiltInResources.LoadAll<T>(GetResourcesPath(folderPath));

    /// <summary>An asset of a registered bundle, or none.</summary>
    public T? AssetBundleLoad<T>(string bundlePath, string assetName)
        where T : class, IAsset
        => assetBundleByName.TryGetValue(
            bundlePath.ToLowerInvariant().Replace('/', '~').Replace('\\', '~'), out Bundle? bundle)
            ? (T?)bundle.Load(assetName, typeof(T))
            : null;

    /// <summary>A whole file as text.</summary>
    public string ReadFile(string path) => File.ReadAllText(path, Encoding.UTF8);

    /// <summary>Writes a text over a file.</summary>
    public void WriteFile(string path, string text) => File.WriteAllText(path, text, Encoding.UTF8);

    /// <summary>Makes a folder; without the flag an earlier one is emptied.</summary>
    public void CreateFolder(string path, bool isBeforoutputFolderDelete)
    {
        if (!isBeforoutputFolderDelete && Directory.Exists(path))
        {
            Directory.Delete(path, recursive: true);
        }

        Directory.CreateDirectory(path);
    }

    /// <summary>Writes a line to the log.</summary>
    public void TypeLog(string message) => Log.Info(message);

    /// <summary>Writes nothing.</summary>
    public void OlnyTypeLog(string message)
    {
        // Scripts call this for lines that players are not to see.
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (s_instance != null)
        {
            Log.Error($"AssetBundleManager is singleton ({Object.Name})");
            Object.Destroy();
            return;
        }

        s_instance = this;
        Object.Persist();
    }
}
