using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Says of each clip of a highlight who did what, and offers the way out.</summary>
public partial class UIHighlight : Component
{
    public const string RewindSound = "RewindEffectSound";

    private const string FadeIn = "highlightNavigationAni_00";

    public Label? highlightTypeText;
    public Label? userNameText;
    public DrawingView? positionImage;
    public DrawingView? Portrait;
    public SceneObject? MvpIcon;

    /// <summary>The caption: it holds the labels, and fades in with every clip.</summary>
    public SceneObject? navigation;

    /// <summary>Leaves a saved highlight.</summary>
    public SceneObject? returnBtn;

    /// <summary>Leaves the highlight of the match that has just ended.</summary>
    public SceneObject? skipBtn;

    /// <summary>Seconds from the beginning of a clip to its caption.</summary>
    public float fadeInDelay = 0.1f;

    private Animator? navigationAnimator;

    public bool Initialize()
    {
        Object.Active = false;
        navigationAnimator = navigation?.Get<Animator>();
        return true;
    }

    public void SetUI()
    {
        skipBtn?.Active = ReplayManager.IsHighlight;
        returnBtn?.Active = !ReplayManager.IsHighlight;
    }

    /// <summary>What both buttons do.</summary>
    public void Leave() => ReplayManager.Instance?.OnExitToLobby();

    public void DelayedUpdateUI(ReplayManager.HighlightData.Section section, bool isMvp, float addi_delay)
    {
        if (navigation is not null)
        {
            Object.Active = true;
            navigation.Active = false;
            Run(UpdateLater(section, isMvp, fadeInDelay + addi_delay));
        }
    }

    public void UpdateUI(ReplayManager.HighlightData.Section section, bool isMvp)
    {
        if (Character.GetByID(section.charID) is not { } character || navigation is null)
        {
            return;
        }

        SoundManager.Instance?.PlaySFX(RewindSound);
        positionImage?.Drawing = AssetBundleLoader.LoadSprite(
            string.Format(ABNameConst.PositionImgPath, character.gamePosition));
        PlayerIcons.ShowHead(Portrait, character);
        userNameText?.Text = Markup.Plain(character.nickName ?? "");
        MvpIcon?.Active = isMvp;
        if (HighlightTextTable.Find_enumIndex((int)section.type) is { } row)
        {
            highlightTypeText?.Text = Localization.Localize(row.text);
        }

        navigation.Active = true;
        navigationAnimator?.Enabled = true;
        navigationAnimator?.Play(FadeIn);
    }

    private IEnumerator UpdateLater(ReplayManager.HighlightData.Section section, bool isMvp, float delay)
    {
        yield return Wait.Seconds(delay);
        UpdateUI(section, isMvp);
    }
}
