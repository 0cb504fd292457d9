using Ko;
using Sideline;
using Zanra.Engine;

namespace Quorra;

/// <summary>
/// Opens the bundles that assets lie in, those that they need first, and counts who uses them.
/// It also holds the language that the client is shown in.
/// </summary>
public sealed partial class ResourceManager : Manager
{
    /// <summary>What every bundle's name ends with.</summary>
    internal const string BundleEnding = ".bd";

    /// <summary>The manifest among the patched files.</summary>
    private const string PatchedManifest = "Android";

    /// <summary>Room for scripts to keep pictures.</summary>
    public readonly Dictionary<string, Dictionary<string, object>> spriteDic = [];

    /// <summary>A limit that scripts keep here for their own loading.</summary>
    public float LoadAllAssetAsyncMaxFrameTime = 5000000;

    public Language language = Language.CHN;

    private readonly Dictionary<string, BundleRef> bundleCache = new(StringComparer.Ordinal);
    private static readonly Lazy<ComponentCatalog> s_catalog =
        new(() => new ComponentCatalog(typeof(ResourceManager).Assembly));

    private readonly HashSet<string> _brokenPatches = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> _bundleNames = new(StringComparer.Ordinal);
    private BundleLibrary? _library;
    private string m_BaseDownloadingURL = "";
    private bool inited;

    /// <summary>The manager that the facade knows.</summary>
    public static ResourceManager Instance => AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource)!;

    /// <summary>What the game's templates may name.</summary>
    internal static ComponentCatalog Catalog => s_catalog.Value;

    /// <summary>The language that the player asked for at the start, if any.</summary>
    public static Language? ChosenLanguage { get; set; }

    /// <summary>What there is to load; none before it was read.</summary>
    public Manifest? AssetBundleManifest => _library?.Manifest;

    /// <inheritdoc/>
    public override void Init() => Initialize(null, null);

    /// <summary>Reads what there is to load unless that is known, chooses the language, and then calls back.</summary>
    public void Initialize(string? manifestName, Action? initOK)
    {
        InitializeSync(manifestName);
        LoadLocalization();
        initOK?.Invoke();
    }

    /// <summary>Reads what there is to load unless that is known.</summary>
    public void InitializeSync(string? manifestName)
    {
        if (!inited)
        {
            _library ??= OpenLibrary();
            inited = _library is not null;
        }
    }

    /// <summary>
    /// Has the next initialisation read again what there is to load, because a patch may have changed it.
    /// </summary>
    public void ResetManifest()
    {
        inited = false;
        _library = null;
    }

    /// <inheritdoc cref="AssetBundleLoader.ReadAhead"/>
    public void ReadAhead(string assetPath) => _library?.ReadAhead(BundleOf(assetPath));

    /// <summary>
    /// Opens a bundle after those that it needs and counts one more use; none when it cannot be opened.
    /// </summary>
    public Bundle? LoadBundle(string bundleName)
    {
        if (GetBundleRef(bundleName) is { } loaded)
        {
            loaded.refCount++;
            return loaded.bundle;
        }

        foreach (string need in _library?.Manifest.AllNeeds(bundleName) ?? [])
        {
            BundleRef entry = GetBundleRef(need) ?? OpenNow(need);
            entry.refCount++;
        }

        BundleRef opened = OpenNow(bundleName);
        opened.refCount = 1;
        return opened.bundle;
    }

    /// <summary>What is known of a bundle while it is loaded; otherwise none.</summary>
    public BundleRef? GetBundleRef(string bundleName)
        => bundleCache.TryGetValue(bundleName, out BundleRef? entry) && entry.IsLoaded ? entry : null;

    /// <summary>The asset at a path, or none.</summary>
    public T? LoadAsset<T>(string assetPath)
        where T : class, IAsset
        => LoadAssetWithType(assetPath, typeof(T)) as T;

    /// <summary>An asset out of a bundle that holds several, or none.</summary>
    public T? LoadAsset<T>(string bundlePath, string assetName)
        where T : class, IAsset
        => Load(bundlePath, assetName, typeof(T)) as T;

    /// <summary>
    /// The asset at a path if it is of a type known only at run time; any asset when no type is given.
    /// </summary>
    public IAsset? LoadAssetWithType(string assetPath, Type? type)
        => Load(assetPath, assetPath, type ?? typeof(IAsset));

    /// <summary>Every asset of a type in the bundle at a path, or none when there is no such bundle.</summary>
    public List<T>? LoadAllAsset<T>(string assetPath)
        where T : class, IAsset
        => LoadBundle(BundleOf(Localized<T>(assetPath)))?.LoadAll<T>();

    /// <summary>
    /// Hands over every asset of a type in the bundle at a path before the call returns; an empty list when there is no
    /// such bundle.
    /// </summary>
    public void LoadAllAsset<T>(string assetPath, Action<List<T>>? action, LuaFunction? func, Action? finished)
        where T : class, IAsset
    {
        List<T> assets = LoadAllAsset<T>(assetPath) ?? [];
        action?.Invoke(assets);
        func?.Call(assets);
        func?.Dispose();
        finished?.Invoke();
    }

    /// <summary>Hands over every text in the bundle at a path before the call returns.</summary>
    public void LoadTextAssetAll(string bundlePath, Action<List<TextAsset>> action)
        => LoadAllAsset(bundlePath, action, null, null);

    /// <summary>Chooses the language.</summary>
    public void LoadLocalization() => language = ChosenLanguage ?? Language.JPN;

    /// <summary>Nothing is kept that could be let go.</summary>
    public void DestroyLocalization()
    {
    }

    /// <summary>The paths of all that lies in the bundle at a path.</summary>
    internal IReadOnlyCollection<string> PathsIn(string bundlePath) => LoadBundle(BundleOf(bundlePath))?.Paths ?? [];

    /// <summary>The name of the bundle at a path, worked out once.</summary>
    internal string BundleOf(string assetPath)
    {
        if (!_bundleNames.TryGetValue(assetPath, out string? name))
        {
            name = assetPath.ToLowerInvariant() + BundleEnding;
            _bundleNames.Add(assetPath, name);
        }

        return name;
    }

    /// <summary>Images with writing in them come in every language.</summary>
    private static string Localized<T>(string assetPath)
        => typeof(T) == typeof(Drawing) ? LocalizationImageManager.Instance.LocalizationImage(assetPath)! : assetPath;

    private IAsset? Load(string bundlePath, string assetName, Type type)
    {
        if (LoadBundle(BundleOf(bundlePath)) is { } bundle)
        {
            return (IAsset?)bundle.Load(assetName, type);
        }

        Log.Warning("failed to load asset sync: " + assetName);
        return null;
    }

    private BundleRef OpenNow(string bundleName)
    {
        BundleRef entry = new();
        bundleCache[bundleName] = entry;
        Keep(entry, bundleName, TryOpen(bundleName));
        return entry;
    }

    private static void Keep(BundleRef entry, string bundleName, Bundle? bundle)
    {
        entry.bundle = bundle;
        TypeDebug.log(TypeDebug.LogType.Bundle, bundle is null ? "Not opened: " : "Opened: ", bundleName);
    }

    private Bundle? TryOpen(string bundleName)
    {
        try
        {
            return _library?.OpenOne(bundleName);
        }
        catch (BundleException error)
        {
            return Recover(bundleName, error);
        }
    }

    /// <summary>
    /// Answers the shipped copy of a bundle whose patched one cannot be opened. A bundle of the game that has no good
    /// copy is a problem; asking for one that the game never had is only worth a warning.
    /// </summary>
    private Bundle? Recover(string bundleName, Exception error)
    {
        bool hasOtherCopy = TryShippedCopy(bundleName);
        if (!hasOtherCopy && _library?.Manifest.Has(bundleName) == true)
        {
            Sideline.Engine.Current.Report(new Problem(error.Message, error));
            return null;
        }

        Log.Warning(error.Message);
        return hasOtherCopy ? TryOpen(bundleName) : null;
    }

    /// <summary>Gives up a patched copy that cannot be opened. Answers whether there was one.</summary>
    private bool TryShippedCopy(string bundleName)
        => PatchMgr.Inst.GetBundlePathInLocalPatchedDict(bundleName) is not null && _brokenPatches.Add(bundleName);

    private BundleLibrary? OpenLibrary()
    {
        m_BaseDownloadingURL = Folders.Content;
        _brokenPatches.Clear();
        string patched = Path.Combine(PatchMgr.Inst.PatchPath, PatchedManifest);

        // A patch's manifest only fits together with its files.
        return (PatchMgr.Inst.IsPatchInForce && File.Exists(patched)
            ? TryOpenLibrary(patched, isLastCopy: false)
            : null)
            ?? TryOpenLibrary(Path.Combine(m_BaseDownloadingURL, Manifest.FileName), isLastCopy: true);
    }

    private BundleLibrary? TryOpenLibrary(string manifestFile, bool isLastCopy)
    {
        try
        {
            BundleLibrary library = new(s_catalog.Value, FileOf, manifestFile);
            Sideline.Engine.Current.Assets = library;
            return library;
        }
        catch (BundleException error) when (isLastCopy && File.Exists(manifestFile))
        {
            Sideline.Engine.Current.Report(new Problem(error.Message, error));
            return null;
        }
        catch (BundleException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    private string FileOf(string bundleName)
        => (_brokenPatches.Contains(bundleName) ? null : PatchMgr.Inst.GetBundlePathInLocalPatchedDict(bundleName))
            ?? Path.Combine(m_BaseDownloadingURL, bundleName);
}
