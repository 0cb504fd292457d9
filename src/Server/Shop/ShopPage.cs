namespace BackEnd;

/// <summary>The shop's pages, as the client counts them.</summary>
internal enum ShopPage
{
    First = 1,
    Characters = 2,
    Looks = 3,
    Items = 4,
}
