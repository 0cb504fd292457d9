/// <summary>A slot of the loop lists on the widgets' scene.</summary>
public sealed class TourLoopItem : LoopListItem
{
    public TourTile Tile = null!;

    /// <inheritdoc/>
    public override void UpdateItem(object? data) => Tile.Show(data as int? ?? 0);
}
