/// <summary>A slot of the book on the widgets' scene.</summary>
public sealed class TourBookSlot : PageSlot
{
    public TourTile Tile = null!;

    /// <inheritdoc/>
    public override void SetData(PagesData item) => Tile.Show(((Item)item).Number);

    /// <inheritdoc/>
    public override void OnSelect()
    {
        base.OnSelect();
        Tile.Pick(true);
    }

    /// <inheritdoc/>
    public override void OnDisSelset() => Tile.Pick(false);

    public sealed record Item(int Number) : PagesData;
}
