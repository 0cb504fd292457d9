using System.Collections;
using Sideline;

/// <summary>A turning ring over the lobby that hides itself after a while.</summary>
public sealed class LoadingUI : View
{
    private const string TemplatePath = "assets/zanralobby/res2/prefabs/LoadingUI.prefab";

    private static LoadingUI? _instance;

    /// <summary>The ring.</summary>
    public Place? roundTran;

    private Tween? rotationTween;
    private double deaultWaitSeconds = 5;

    /// <summary>The living ring, hidden when it is new; none only when its template is missing.</summary>
    public static LoadingUI? Instance
    {
        get
        {
            if (_instance == null)
            {
                _instance = Scene.Find<LoadingUI>() ?? AssetBundleLoader.LoadPrefab(TemplatePath)?.Copy<LoadingUI>();
            }

            return _instance;
        }
    }

    /// <summary>Shows it until <see cref="Hide"/>, or for so many seconds unless they are negative.</summary>
    public void Show(double seconds)
    {
        deaultWaitSeconds = seconds;
        Object.Active = true;
        rotationTween?.Kill();
        rotationTween = WaitRing.Turn(roundTran);
        if (seconds >= 0)
        {
            Run(HideLater());
        }
    }

    /// <summary>Hides the spinner.</summary>
    public void Hide()
    {
        Object.Active = false;
        rotationTween?.Kill();
        rotationTween = null;
    }

    /// <summary>Ends it; the next access makes another.</summary>
    public void DestroySelf() => Object.Destroy();

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Object.Persist();
        Object.Active = false;
    }

    private IEnumerator HideLater()
    {
        yield return Wait.Seconds(deaultWaitSeconds);
        Hide();
    }
}
