using Sideline;

/// <summary>Starts those carousels of the widgets' scene that no script fills.</summary>
public sealed class CarouselTour : Component
{
    public CenterView Carousel = null!;
    public TourCarouselSlot Slot = null!;
    public PageManager Column = null!;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        Carousel.InitCenterView(Slot, 9);
        Column.StartPageView();
    }
}
