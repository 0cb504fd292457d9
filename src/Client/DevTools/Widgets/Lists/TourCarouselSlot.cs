/// <summary>A slot of the carousel on the widgets' scene.</summary>
public sealed class TourCarouselSlot : CenterViewScrollRectSlot
{
    public TourTile Tile = null!;

    public void OnClick()
    {
        if (clickToCenter)
        {
            Object.GetInParents<CenterView>()?.GotoPage(index, anim: true);
        }
    }

    /// <inheritdoc/>
    protected override void OnStart() => Tile.Show(index);
}
