using System.Collections;
using System.Text;
using Sideline;

namespace Zanra.Engine;

/// <summary>
/// Makes the object that starts the game proper, and holds how far that is for the screen that shows it.
/// </summary>
public sealed partial class Launcher
{
    public const string CODE_ASSET_NAME = "assets/res/code.bytes";
    public const string CODE_BUNDLE_NAME = PatchMgr.CODE_BUNDLE_PATH;
    public const string GAMELAUNCHER_ASSET_NAME = "gamelauncher.prefab";
    public const string GAMELAUNCHER_BUNDLE_NAME = "assets/zanralobby/gamelauncher.prefab.bd";

    private SceneObject? m_LauncherGO;

    /// <summary>The one launcher.</summary>
    public static Launcher Inst { get; } = new();

    /// <summary>What is being done.</summary>
    public EnumLauncherStatus Status { get; set; }

    /// <summary>How it went; means something once all is done.</summary>
    public EnumLauncherResult Result { get; set; }

    /// <summary>How much of the resources is loaded, from 0 to 1.</summary>
    public float PreloadResourceProgress { get; set; }

    /// <summary>Without bundles there is nothing to launch.</summary>
    public bool UseBundle { get; set; } = true;

    /// <summary>A listener for the log that keeps its errors in the player's folder.</summary>
    public static void logCallBack(string condition, string stackTrace, LogLevel type)
    {
        if (type >= LogLevel.Error)
        {
            File.AppendAllText(Folders.Data + "/error.log", $"{condition}\n{stackTrace}\n");
        }
    }

    /// <summary>
    /// Makes the object out of its bundle. A patched one that fails is not replaced by the shipped one.
    /// </summary>
    public IEnumerator LaunchGameCoroutine()
    {
        (Status, PreloadResourceProgress) = (EnumLauncherStatus.LoadCommon, 0);

        // How far the loading got, for the log.
        int code = 0;
        Bundle? bundle = null;
        if (UseBundle && PatchMgr.Inst.GetBundlePathInLocalPatchedDict(GAMELAUNCHER_BUNDLE_NAME) is { } patched)
        {
            bundle = PatchMgr.TryOpen(() => Bundle.Open(patched));
            code = bundle is not null ? 3 : File.Exists(patched) ? 2 : 1;
        }
        else if (UseBundle)
        {
            using WebRequest request = WebRequest.Shipped(GAMELAUNCHER_BUNDLE_NAME);
            yield return PatchMgr.Arrival(request);
            bundle = PatchMgr.AssetBundleFromWWW(request);
            code = bundle is not null ? 6 : 5;
        }

        if (TemplateIn(bundle) is not { } template)
        {
            (Status, Result) = (EnumLauncherStatus.Done, EnumLauncherResult.Failed);
            Log.Error($"Launcher11 failed to load GameLauncher.prefab: {GAMELAUNCHER_ASSET_NAME}, code {code}");
            yield break;
        }

        Log.Info("Launcher11 launchCode = " + code);
        Log.Info("Launcher11 - 1");
        m_LauncherGO = template.Copy();
        Log.Info("Launcher11 - 2");
    }

    /// <summary>Ends the object, whose work is done.</summary>
    public void OnLaunchSucceeded() => m_LauncherGO.OrNull()?.Destroy();

    private static Template? TemplateIn(Bundle? bundle)
        => bundle?.Paths.FirstOrDefault(
            path => path.EndsWith(GAMELAUNCHER_ASSET_NAME, StringComparison.OrdinalIgnoreCase)) is { } asset
            ? new TemplateReader(new BundleFiles(bundle), Quorra.ResourceManager.Catalog).Read(asset).Template
            : null;

    /// <summary>
    /// The game's library still reads the shipped files, so the template has to stand on its own bundle.
    /// </summary>
    private sealed class BundleFiles(Bundle bundle) : ITemplateFiles
    {
        public IEnumerable<string> Paths => bundle.Paths;

        public bool Has(string path) => bundle.Read(path) is not null;

        public string? ReadText(string path)
            => bundle.Read(path) is { } bytes ? Encoding.UTF8.GetString(bytes.Span) : null;
    }
}
