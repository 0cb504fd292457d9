using Sideline;

/// <summary>Tells a screen which page a toggle of a <see cref="PageMgr"/> stands for.</summary>
public sealed class PageItem : Component
{
    public int index;

    /// <summary>Nothing: the screen decides what a click on the toggle does.</summary>
    public void ShowPage()
    {
    }
}
