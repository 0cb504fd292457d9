/// <summary>A character in the shop.</summary>
public sealed class ShopPlayerInfo : ShopBaseInfo;
