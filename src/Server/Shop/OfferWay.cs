namespace BackEnd;

/// <summary>Where something is to be had, as the client counts it.</summary>
internal enum OfferWay
{
    Shop = 0,
    Pieces = 2,
    Story = 3,
    FirstDays = 5,
}
