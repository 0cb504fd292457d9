using Sideline;

/// <summary>Shows and hides a screen's own help, for its buttons.</summary>
public sealed class HelpPanel : Component
{
    public SceneObject contentObj = null!;

    /// <summary>Shows the help.</summary>
    public void ShowHelpObj() => contentObj.Active = true;

    /// <summary>Hides the help.</summary>
    public void CloseObj() => contentObj.Active = false;
}
