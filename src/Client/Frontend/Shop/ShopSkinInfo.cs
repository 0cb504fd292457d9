/// <summary>A look in the shop.</summary>
public sealed class ShopSkinInfo : ShopBaseInfo
{
    public bool IsOwner => rewardData is { IsOwned: true };

    /// <summary>Whether the user has the character whom it dresses.</summary>
    public bool IsCharacterOwner => CharacterDataManager.instance.IsHaveHeroBySkinID(rewardData?.RewardKey ?? 0);
}
