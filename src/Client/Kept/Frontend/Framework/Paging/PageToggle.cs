using Sideline;

/// <summary>The numbered toggle that leads to one page of a <see cref="PageManager"/>.</summary>
public sealed class PageToggle : Component
{
    /// <summary>The page, from 0.</summary>
    public int index;

    public Toggle toggle = null!;

    /// <summary>Shows the page's number, from 1.</summary>
    public Label lable = null!;
}
