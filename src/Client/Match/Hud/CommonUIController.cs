using Sideline;

namespace Zanra;

/// <summary>The widgets that everybody sees.</summary>
[TemplateRecord]
public partial class CommonUIController
{
    public SceneObject? root;
    public UINotifyings? notifies;
    public UIScoreText? scoreText;
    public UIScoreboard? scoreBoard;
    public PresentConditionManager? presentCondition { get => field.OrNull(); set; }

    /// <summary>Opens the statistics.</summary>
    public SceneObject? combinedButton;

    public UIBulletinBoard? bulletinBoard { get => field.OrNull(); set; }

    public bool Initialize()
    {
        UIPresentCondition? statistics = presentCondition?.ui;
        if (GameModeHelper.isNotMainMode || GameModeHelper.isStoryMode || GameManager.Current.m_bMyObserverMode)
        {
            statistics?.Object.Active = false;
            combinedButton.OrNull()?.Active = false;
        }
        else
        {
            statistics?.Initialze();
        }

        scoreBoard.OrNull()?.Initialize();
        return scoreText.OrNull()?.Initialize() == true;
    }
}
