using Sideline;

/// <summary>Gives the screens of the tutorial the letters of the player's language.</summary>
public sealed class TutorialUIAdd : Component
{
    public SceneObject? tutorialRoot;

    protected override void OnCreated()
    {
        if (tutorialRoot is not null)
        {
            Ko.LocalizationManager.LocalizeGameObject(tutorialRoot);
        }
    }
}
