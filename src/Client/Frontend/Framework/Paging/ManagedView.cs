using Sideline;

/// <summary>A centring view whose settings and events are those of a manager on its object.</summary>
/// <typeparam name="TManager">The kind of manager.</typeparam>
public abstract class ManagedView<TManager> : CentringView
    where TManager : CentringManager, new()
{
    private TManager? m_controller;

    /// <summary>The manager; an object without one gets one.</summary>
    public TManager controller => m_controller = m_controller.OrNull() ?? Object.GetOrAdd<TManager>();

    /// <summary>The number of the last page.</summary>
    public int totalPage { get; protected set; }

    /// <inheritdoc/>
    protected override float Damping => controller.pageDamp;

    /// <inheritdoc/>
    protected override bool TakesDrags => controller.dragEnable;

    public bool HasNextPage() => currentPage < totalPage;

    public bool HasPrevPage() => currentPage > 0;

    public void NextPage() => GotoPage(currentPage + (HasNextPage() ? 1 : 0), anim: true);

    public void PrevPage() => GotoPage(currentPage - (HasPrevPage() ? 1 : 0), anim: true);

    /// <summary>
    /// Shows another page, gliding or at once. A number that no page has only becomes the current one.
    /// </summary>
    public void GotoPage(int pageIndex, bool anim)
    {
        if (pageIndex == currentPage)
        {
            return;
        }

        currentPage = pageIndex;
        if (FindItemByIndex(pageIndex) is { } page)
        {
            Centre(page, anim);
            Turned();
        }
    }

    /// <summary>Another page was asked for.</summary>
    protected virtual void Turned() => controller.onPageChange.Raise();

    /// <inheritdoc/>
    protected override void Arrived() => controller.onScrollOver.Raise();
}
