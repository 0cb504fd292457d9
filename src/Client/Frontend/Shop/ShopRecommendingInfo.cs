/// <summary>An offer on the shop's first page.</summary>
public sealed class ShopRecommendingInfo : ShopBaseInfo;
