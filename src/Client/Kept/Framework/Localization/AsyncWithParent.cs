using Sideline;

/// <summary>Keeps a frame as wide as the words of a label.</summary>
public sealed class AsyncWithParent : Component
{
    /// <summary>The label.</summary>
    public Label? parent;

    private Place? thisRect;

    /// <inheritdoc/>
    protected override void OnStart() => thisRect = Get<Place>();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (parent != null && thisRect != null)
        {
            thisRect.Width = new Extent(0, parent.WidthOf(parent.Text));
        }
    }
}
