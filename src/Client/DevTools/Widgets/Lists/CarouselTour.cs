using Sideline;

/// <summary>Fills the carousel of the widgets' scene.</summary>
public sealed class CarouselTour : Component
{
    public CenterView Carousel = null!;
    public TourCarouselSlot Slot = null!;

    /// <inheritdoc/>
    protected override void OnStart() => Carousel.InitCenterView(Slot, 9);
}
