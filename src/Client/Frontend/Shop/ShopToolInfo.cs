/// <summary>An item in the shop.</summary>
public sealed class ShopToolInfo : ShopBaseInfo;
