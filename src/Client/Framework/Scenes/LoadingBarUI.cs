using System.Collections;
using Sideline;

/// <summary>Covers the screen while the back end is slow, and counts the attempts to reach it again.</summary>
public sealed class LoadingBarUI : Component
{
    public const float DELAY_SHOW_SECONDS = 1;

    private const string TemplatePath = "assets/zanralobby/res/prefab/popwin/popwinii/LoadingBarUI.prefab";

    private static LoadingBarUI? instance_;

    /// <summary>All that is seen of the pop-up.</summary>
    public SceneObject? rootCamera_;

    /// <summary>The line that counts.</summary>
    public Label? txt_Des;

    /// <summary>The ring.</summary>
    public Place? roundTran;

    private bool _isBreak;
    private int _retryNum;
    private Tween? rotationTween;

    /// <summary>The living one, hidden when it is new; none only when its template is missing.</summary>
    public static LoadingBarUI? instance
    {
        get
        {
            if (instance_ == null)
            {
                instance_ = Scene.Find<LoadingBarUI>()
                    ?? AssetBundleLoader.LoadPrefab(TemplatePath)?.Copy<LoadingBarUI>();
                instance_.OrNull()?.Object.Persist();
                instance_.OrNull()?.Hide();
            }

            return instance_;
        }
    }

    /// <summary>Ends it at once; the next access makes another.</summary>
    public static void DestroyInstance()
    {
        instance_.OrNull()?.Object.DestroyNow();
        instance_ = null;
    }

    /// <summary>Shows it, or only takes over the number of the attempt when it is seen already.</summary>
    /// <param name="isBreak">Whether the connection is lost.</param>
    /// <param name="retryNum">The attempt; the last one stays for a negative number.</param>
    public void Show(bool isBreak, int retryNum)
    {
        _isBreak = isBreak;
        _retryNum = retryNum >= 0 ? retryNum : _retryNum;
        if (rootCamera_ == null || rootCamera_.Active)
        {
            return;
        }

        rootCamera_.Active = true;
        txt_Des.OrNull()?.Object.Active = _isBreak;
        if (_isBreak)
        {
            Run(CountAttempts());
        }

        rotationTween = WaitRing.Turn(roundTran);
    }

    /// <summary>Hides the pop-up.</summary>
    public void Hide()
    {
        if (rootCamera_ == null || !rootCamera_.Active)
        {
            return;
        }

        rootCamera_.Active = false;
        txt_Des.OrNull()?.Object.Active = false;
        StopRoutines(nameof(CountAttempts));
        rotationTween?.Kill();
        rotationTween = null;
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => Show(isBreak: false, retryNum: -1);

    /// <inheritdoc/>
    protected override void OnDisabled() => StopRoutines(nameof(CountAttempts));

    private IEnumerator CountAttempts()
    {
        Wait pause = Wait.Seconds(0.5);
        for (int dots = 0; txt_Des != null; dots = (dots + 1) % 4)
        {
            txt_Des.Text =
                $"({_retryNum}/{PublicMatchData.MAX_RECONNECT_COUNT}){Localization.Localize("BreakTiP")}{new string('.', dots)}";
            yield return pause;
        }
    }
}
