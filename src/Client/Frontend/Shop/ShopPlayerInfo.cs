/// <summary>A character in the shop.</summary>
public sealed class ShopPlayerInfo : ShopBaseInfo
{
    public bool IsOwner => UsersDataManager.instance.GetPlayerById(rewardData?.RewardKey ?? 0) is not null;
}
