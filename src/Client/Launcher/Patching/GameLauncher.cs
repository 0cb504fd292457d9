using System.Collections;
using Quorra;
using Sideline;

namespace Zanra.Engine;

/// <summary>Hands over from the launcher to the game: has the patched manifest read, and opens the title.</summary>
public sealed class GameLauncher : Component
{
    private const string TitleScene = "assets/zanralobby/scene/title";

    /// <summary>Opens the title and reports that everything is loaded.</summary>
    public void EnterGame()
    {
        UISceneMgr.instance.LoadSceneAsyncWithBundlePath(TitleScene, "title");
        Run(PreloadResource());
    }

    /// <summary>Reports that all went well.</summary>
    public void SetSucceeded() => Finish(EnumLauncherResult.Succeeded);

    /// <summary>Reports that something failed.</summary>
    public void SetFailed() => Finish(EnumLauncherResult.Failed);

    /// <summary>Reports how much is loaded, from 0 to 1.</summary>
    public void UpdateProgress(float progress) => Launcher.Inst.PreloadResourceProgress = progress;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        ResourceManager.Instance.ResetManifest();
        Quorra.GameManager.Instance!.OnLaunchResourceInited(EnterGame);
    }

    private static void Finish(EnumLauncherResult result)
    {
        Launcher.Inst.Status = EnumLauncherStatus.Done;
        Launcher.Inst.Result = result;
    }

    private IEnumerator PreloadResource()
    {
        Launcher.Inst.Status = EnumLauncherStatus.PreloadResource;
        UpdateProgress(0);
        yield return null;
        UpdateProgress(1);
        yield return null;
        SetSucceeded();
    }
}
