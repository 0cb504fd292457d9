namespace BackEnd;

/// <summary>What is special about an offer, as the client counts it.</summary>
internal enum OfferLabel
{
    None = 0,
    Weekend = 1,
    Discount = 2,
    New = 3,
    DailyLimit = 7,
}
