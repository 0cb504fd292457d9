/// <summary>Something that only privileged accounts can buy.</summary>
public sealed class ShopPrerogativeInfo : ShopBaseInfo;
