/// <summary>A character in the shop.</summary>
public sealed class ShopPlayerInfo : ShopBaseInfo
{
    public bool IsOwner => rewardData is { IsOwned: true };
}
