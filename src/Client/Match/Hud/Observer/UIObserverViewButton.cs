using Sideline;

/// <summary>Lets a spectator hide some of his panels, and show them again.</summary>
public sealed partial class UIObserverViewButton : Component
{
    public SceneObject[] gameObjectToDisable = [];

    /// <summary>The face that says that the panels are hidden.</summary>
    public SceneObject? closeButton;

    /// <summary>The face that says that the panels are shown.</summary>
    public SceneObject? openButton;

    private bool isViewOpen = true;

    public void OnClick()
    {
        isViewOpen = !isViewOpen;
        SetActiveObjects(isViewOpen, true);
    }

    /// <summary>Hides the panels, or shows them unless the spectator has closed them.</summary>
    public void SetActiveObjects(bool value) => SetActiveObjects(value, false);

    public void SetActiveObjects(bool value, bool ignoreViewIsOpen)
    {
        bool isShown = value && (ignoreViewIsOpen || isViewOpen);
        if (closeButton is not null && openButton is not null)
        {
            (closeButton.Active, openButton.Active) = (!isShown, isShown);
        }

        foreach (SceneObject view in gameObjectToDisable)
        {
            view.Active = isShown;
        }
    }
}
