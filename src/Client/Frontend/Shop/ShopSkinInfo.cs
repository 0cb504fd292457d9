/// <summary>A look in the shop.</summary>
public sealed class ShopSkinInfo : ShopBaseInfo;
