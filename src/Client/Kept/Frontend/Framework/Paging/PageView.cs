using Sideline;

/// <summary>The view that turns the pages of a <see cref="PageManager"/>. They are numbered from 0.</summary>
public sealed class PageView : ManagedView<PageManager>
{
    /// <summary>A page turns before it was dragged half the way.</summary>
    private const float Eagerness = 0.75f;

    private bool isSinScale;

    /// <inheritdoc/>
    protected override bool GlidesWhileHeld => true;

    /// <summary>Says whether pages shrink with their distance from the middle.</summary>
    public void SetIsScale(bool isScaled) => isSinScale = isScaled;

    /// <inheritdoc cref="ReInit"/>
    public PageView Init(Action? action = null)
    {
        ReInit(action);
        return this;
    }

    /// <summary>Lines up the pages that are there now, shows the first, and calls the action.</summary>
    public void ReInit(Action? action = null)
    {
        SceneObject[] pages = Array.FindAll(Children, child => child.Active);
        foreach (SceneObject page in pages.Where(page => page.Get<Page>() is null))
        {
            page.Add<Page>(made => made.index = page.SiblingIndex);
        }

        (totalPage, currentPage) = (pages.Length - 1, 0);
        LineUp();
        Scale();
        _enableUpdate = true;
        action?.Invoke();
    }

    /// <inheritdoc/>
    protected override int? IndexOf(SceneObject child) => child.Get<Page>()?.index;

    /// <inheritdoc/>
    protected override void Settle(in Drag drag)
    {
        if (HeadForNearest(drag, Eagerness) is not null)
        {
            Turned();
        }
    }

    /// <inheritdoc/>
    protected override void Scale()
    {
        if (isSinScale)
        {
            ScaleBySine(4, ViewLength / 2, controller.maxScale, controller.minScale);
        }
    }
}
