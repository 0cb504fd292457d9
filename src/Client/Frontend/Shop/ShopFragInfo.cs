/// <summary>Something that is bought with fragments.</summary>
public sealed class ShopFragInfo : ShopBaseInfo;
