/*
 * Shows what a purchase has brought, in a single window that is reused. The first use of instance
 * finds it in the scene or copies it from the template, and hides it; SetData then fills it and
 * makes it visible. A reward with a Look gets the figure, name and position, any other the plain
 * reward item. Closing only hides the window, so rewardData stays until the next SetData.
 */
using Sideline;

/// <summary>Shows scripts' purchases: a character or a look with his position, or a reward.</summary>
public sealed class PopShopSuccessWin : Component
{
    private const string TemplatePath = "assets/zanralobby/res/prefab/popwin/popwinii/ShopSuccessWin.prefab";

    private static PopShopSuccessWin? instance_;

    /// <summary>What is active exactly while the window is seen.</summary>
    public SceneObject rootCamera = null!;
    public SceneObject characterShow = null!;
    public SceneObject normalRewardShow = null!;
    public Label txt_ChacterName = null!;
    public CharacterFigure img_Character_icon = null!;
    public Icon img_Character_position = null!;
    public RewardItem rewardItem = null!;

    /// <summary>The one in the scene; hidden when it is new.</summary>
    public static PopShopSuccessWin instance
    {
        get
        {
            if (instance_ == null)
            {
                instance_ = Scene.Find<PopShopSuccessWin>() ?? AssetBundleLoader.Copy<PopShopSuccessWin>(TemplatePath);
                // Hidden even when it was found in the scene, so merely reading instance for the
                // first time shows nothing.
                instance_.rootCamera.Active = false;
            }

            return instance_;
        }
    }

    public RewardData? rewardData { get; private set; }

    public void SetData(RewardData reward)
    {
        rewardData = reward;
        rootCamera.Active = true;
        characterShow.Active = reward.Look is not null;
        normalRewardShow.Active = reward.Look is null;
        if (reward.Look is { } look)
        {
            txt_ChacterName.Text = reward.Name;
            img_Character_icon.Show(look.model);
            // The icon is chosen by name: a character whose position is C gets pos-C.
            img_Character_position.Id = $"pos-{CharacterDataManager.instance.GetCharacterPositionByID(look.playerID)}";
        }
        else
        {
            rewardItem.SetData(reward);
        }
    }

    public void OnClickClose() => rootCamera.Active = false;
}
