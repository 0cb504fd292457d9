/// <summary>A look in the shop.</summary>
public sealed class ShopSkinInfo : ShopBaseInfo
{
    public bool IsOwner => UsersDataManager.instance.IsHasSkin(rewardData?.RewardKey ?? 0);

    /// <summary>Whether the user has the character whom it dresses.</summary>
    public bool IsCharacterOwner => CharacterDataManager.instance.IsHaveHeroBySkinID(rewardData?.RewardKey ?? 0);
}
