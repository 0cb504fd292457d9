using Sideline;

/// <summary>One page of a <see cref="PageManager"/>: a grid of slots.</summary>
public sealed class Page : Component, IComparable<Page>
{
    public int index;

    /// <summary>What lays the slots out.</summary>
    public Place? grid;

    public int row;
    public int column;

    /// <summary>The rows on a screen that is shaped like a tablet's; 0 for the same.</summary>
    public int Ipad_row;

    /// <summary>The columns on a screen that is shaped like a tablet's; 0 for the same.</summary>
    public int Ipad_column;

    /// <summary>How many slots it has.</summary>
    public int Count => row * column;

    public void InitPage(int row, int column) => (this.row, this.column) = (row, column);

    /// <summary>Leaves the slots where they are, whichever of them come and go.</summary>
    public void SetLayoutFalse()
    {
        if (grid == null || grid.Flow == Flow.None)
        {
            return;
        }

        Canvas.Of(Object)?.LayOut();
        Box inside = grid.Box.Inset(grid.Pad, grid.Pad);
        foreach (SceneObject child in grid.Object.Children)
        {
            if (child.Get<Place>() is { Box: Box box } place)
            {
                (place.At, place.Pivot) = (Anchor.TopLeft, null);
                (place.X, place.Y) = (new Extent(0, box.X - inside.X), new Extent(0, box.Y - inside.Y));
                (place.Width, place.Height) = (new Extent(0, box.W), new Extent(0, box.H));
            }
        }

        grid.Flow = Flow.None;
    }

    /// <summary>Nothing: the manager makes the pages.</summary>
    public void CreateAPage()
    {
    }

    /// <inheritdoc/>
    public int CompareTo(Page? other) => other is null ? 1 : index.CompareTo(other.index);

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (PublicGameData.IfPad && Ipad_row * Ipad_column > 0)
        {
            InitPage(Ipad_row, Ipad_column);
        }

        grid.OrNull()?.Columns = column;
    }
}
