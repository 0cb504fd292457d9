using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Quorra;
using Sideline;

/// <summary>
/// Downloads bundles by address and version, keeps a copy of each version, and tells a scene object by message what
/// has come. Bundles of scenes are let go at once and loaded again when asked for.
/// </summary>
public sealed class AssetBundleMgr : SingletonMono<AssetBundleMgr>
{
    private readonly List<AssetBundleInfo> assetBundleInfoList_ = [];
    private WebRequest? www_;
    private bool _isKept;
    private SceneObject? eventListener_;
    private string methodName_ = "";
    private ResourceManager? rsMgr;

    /// <summary>Downloads a bundle, or takes the kept copy of this version. One at a time, please.</summary>
    public void LoadAndCacheBundle(string url, int version, SceneObject eventListener, string methodName)
    {
        AssetBundleInfo info = new(url, version);
        assetBundleInfoList_.Add(info);
        eventListener_ = eventListener;
        methodName_ = methodName;
        Run(LoadNew(info));
    }

    /// <summary>How far the last download is, from 0 to 1; a kept copy is there at once.</summary>
    public float GetProgress() => _isKept ? 1 : www_?.Progress ?? 0;

    /// <summary>The asset of the first loaded bundle that has it, or none.</summary>
    public IAsset? Load(string path, Type type)
        => assetBundleInfoList_.Select(info => info.Load(path, type)).FirstOrDefault(asset => asset is not null);

    /// <summary>Tells an object once an asset is there; nothing happens when no loaded bundle has it.</summary>
    public void LoadAsync(string path, Type type, SceneObject? eventListener, string methodName, object? param)
    {
        if (assetBundleInfoList_.Find(info => info.IsExist(path)) is { } found)
        {
            Run(LoadAsset(new AssetBundleAsyncInfo
            {
                assetBundle = found.assetBundle,
                path = path,
                type = type,
                eventListener = eventListener,
                methodName = methodName,
                param = param,
            }));
        }
    }

    /// <summary>Lets the scenes' bundles go.</summary>
    public void UnloadDynamicAssetBundles()
    {
        foreach (AssetBundleInfo info in assetBundleInfoList_.Where(info => info.IsDynamic()))
        {
            info.Unload();
        }
    }

    /// <summary>Loads the scenes' bundles again and tells an object when all are there.</summary>
    public void LoadDynamicAssetBundles(SceneObject? eventListener, string methodName)
    {
        eventListener_ = eventListener;
        methodName_ = methodName;
        Run(LoadDynamic());
    }

    /// <summary>Lets every bundle go.</summary>
    public void Unload() => assetBundleInfoList_.ForEach(info => info.Unload());

    /// <inheritdoc/>
    protected override void OnStart() => rsMgr = AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource);

    /// <inheritdoc/>
    protected override void OnDestroyed() => Unload();

    private static string FileOf(AssetBundleInfo info)
    {
        string name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(info.path)))[..32];
        return Path.Combine(Folders.Cache, "bundles", $"{name}.{info.version}");
    }

    private IEnumerator LoadNew(AssetBundleInfo info)
    {
        yield return null;
        yield return Fetch(info);
        Tell(info.assetBundle is null ? www_?.Error ?? "The bundle cannot be opened." : "");
        if (info.IsDynamic())
        {
            info.Unload();
        }
    }

    private IEnumerator LoadDynamic()
    {
        foreach (AssetBundleInfo info in assetBundleInfoList_.Where(info => info.IsDynamic()).ToArray())
        {
            yield return null;
            yield return Fetch(info);
            if (info.assetBundle is null)
            {
                Tell(www_?.Error ?? "The bundle cannot be opened.");
                yield return null;
            }
        }

        Tell("");
    }

    private IEnumerator Fetch(AssetBundleInfo info)
    {
        string file = FileOf(info);
        _isKept = File.Exists(file);
        if (!_isKept)
        {
            www_ = WebRequest.Download(info.path, file);
            yield return www_.Done;
        }

        info.LoadAssetFileInfo(File.Exists(file) ? Open(file) : null);
    }

    /// <summary>Opens a kept copy. A damaged one is thrown away, so that the next attempt downloads it again.</summary>
    private static Bundle? Open(string file)
    {
        try
        {
            return Bundle.Open(file);
        }
        catch (BundleException error)
        {
            Log.Warning(error.Message);
            File.Delete(file);
            return null;
        }
    }

    private IEnumerator LoadAsset(AssetBundleAsyncInfo wish)
    {
        yield return null;
        wish.asset = (IAsset?)wish.assetBundle?.Load(wish.path, wish.type);
        if (wish.asset is not null)
        {
            wish.eventListener.OrNull()?.Send(wish.methodName, wish);
        }
    }

    private void Tell(string error) => eventListener_.OrNull()?.Send(methodName_, error);
}
