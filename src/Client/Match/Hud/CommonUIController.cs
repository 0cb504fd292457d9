using Sideline;

namespace Zanra;

/// <summary>The widgets that everybody sees.</summary>
[TemplateRecord]
public partial class CommonUIController
{
    public SceneObject? root;
    public UINotifyings? notifies;
    public UIScoreText? scoreText;
    public PresentConditionManager? presentCondition;

    /// <summary>Opens the statistics.</summary>
    public SceneObject? combinedButton;
    public UIBulletinBoard? bulletinBoard;
}
