/// <summary>The screen with a character or a look that the shop has.</summary>
/// <param name="type">The <see cref="REWARDTYPE"/> of what is shown.</param>
/// <param name="id">The character, or the look.</param>
/// <param name="shopData">How the catalogue offers it; the screen finds it by itself.</param>
public sealed class KoShopCharacterDetailContext(int type = 2, int id = 2, ShopBaseInfo? shopData = null) : UIContext(
    41, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/ShopCharacterDetail.prefab", ["ZanraGame_Main/BP"])
{
    public int type = type;
    public int id = id;
    public ShopBaseInfo? shopData = shopData;
}
