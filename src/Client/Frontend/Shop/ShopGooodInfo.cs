/// <summary>Cash in the shop.</summary>
public sealed class ShopGooodInfo : ShopBaseInfo;
