using Sideline;

/// <content>The pictures of purses, tags, rewards and skills.</content>
public static partial class Utile
{
    private const string ButtonImages = "assets/zanralobby/res/images/common/button/";
    private const string SingleImages = "assets/zanralobby/res/unpackedimages/";
    private const string ToolImages = SingleImages + "toolicon/";

    public static void SetVimorICoinIcon(DrawingView image) => ShowButtonImage("goldMoneyIcon_00", image);

    public static void SetCashIcon(DrawingView image) => ShowButtonImage("diamondMoneyIcon_00", image);

    public static void SetGameCoinIcon(DrawingView image) => ShowButtonImage("GameCoin", image);

    public static void SetRMBIcon(DrawingView image)
        => AssetBundleLoader.LoadSprite("assets/zanralobby/res/images/shop/ui_store_Recharge_rmb.png", image);

    public static void SetSkillPoint(DrawingView image) => ShowButtonImage("SkillPoint", image);

    public static void SetCharacterFrag(DrawingView image) => ShowButtonImage("pieceIcon_00", image);

    public static void SetSkinFrag(DrawingView image) => ShowButtonImage("pieceIcon_01", image);

    public static void SetTagSkinForever(DrawingView image) => ShowButtonImage("inventoryTecIcon_03", image);

    public static void SetTagSkinLimited(DrawingView image) => ShowButtonImage("inventoryTecIcon_01", image);

    public static void SetTagHeroForever(DrawingView image) => ShowButtonImage("inventoryTecIcon_04", image);

    public static void SetTagHeroLimited(DrawingView image) => ShowButtonImage("inventoryTecIcon_02", image);

    public static void SetPaymentIcon(int type, DrawingView image) => SetPaymentIcon((PaymentType)type, image);

    public static void SetPaymentIcon(PaymentType type, DrawingView image)
    {
        Action<DrawingView>? show = type switch
        {
            PaymentType.Coin => SetVimorICoinIcon,
            PaymentType.Cash => SetCashIcon,
            PaymentType.gameCoin => SetGameCoinIcon,
            PaymentType.RMB => SetRMBIcon,
            PaymentType.CharacterFrag => SetCharacterFrag,
            PaymentType.SkinFrag => SetSkinFrag,
            _ => null,
        };
        show?.Invoke(image);
    }

    /// <summary>Shows the picture of a reward. For a kind without one the image is emptied.</summary>
    public static void ShowIcon(RewardData reward, DrawingView image)
    {
        image.Drawing = null;
        if (IconOf(reward) is { Length: > 0 } path)
        {
            AssetBundleLoader.LoadSprite(path, image);
        }
    }

    /// <summary>Where the portrait of a character or of a skin lies.</summary>
    public static string PortraitOf(int id)
        => $"assets/zanrashare/images/headicon/Player_{CharacterDataManager.instance.GetIDByID(id)}.png";

    /// <summary>The name of the picture of a kind of rune.</summary>
    public static string LoadRuneIcon(int type) => type is >= 1 and <= 3 ? $"f_0{type + 2}" : "";

    /// <summary>The name of the picture of a kind of reward.</summary>
    public static string LoadRewardIcon(REWARDTYPE type, RewardData? reward = null) => type switch
    {
        REWARDTYPE.COIN => "Icon_Gold_0",
        REWARDTYPE.CASH => "Icon_Cash_0",
        REWARDTYPE.NAMECARD => "Shop_Icon_Name_0",
        REWARDTYPE.EXPBOOK => "Player_Exp_Icon_",
        REWARDTYPE.PlayerFrag or REWARDTYPE.SkinFrag => "Icon_Box_0",
        _ => "",
    };

    public static string GetSkillIconPath(SkillData skill) => skill.type == SkillData.Style
        ? $"Images/VimorStyle/FS{(skill.icon == 0 ? 10001 : skill.icon)}"
        : $"Images/Skill/Skill_{(skill.icon == 0 ? 103 : skill.icon)}";

    /// <summary>The bundle with the picture of a skill.</summary>
    public static string GetSkillIABName(SkillData skill)
        => skill.type == SkillData.Style ? "image/vimorstyle" : "image/skill";

    private static void ShowButtonImage(string name, DrawingView image)
        => AssetBundleLoader.LoadSprite($"{ButtonImages}{name}.png", image);

    private static string? IconOf(RewardData reward) => reward.RewardType switch
    {
        REWARDTYPE.COIN => ToolImages + "Icon_Gold_0.png",
        REWARDTYPE.CHARACTER or REWARDTYPE.SKIN => PortraitOf(reward.RewardKey),
        REWARDTYPE.RUNE or REWARDTYPE.Crest => "assets/zanralobby/res2/images/runeicon/"
            + $"{LoadRuneIcon(RuneDataManager.GetRuneTypeByID(reward.RewardKey))}.png",
        REWARDTYPE.BOX or REWARDTYPE.PlayerFrag or REWARDTYPE.SkinFrag => ToolImages + "Icon_Box_0.png",
        REWARDTYPE.CASH => ToolImages + "Icon_Cash_0.png",
        REWARDTYPE.Active => ToolImages + "Mission_Active.png",
        REWARDTYPE.EXPBOOK => $"{ToolImages}Player_Exp_Icon_{reward.RewardKey - 1}.png",
        REWARDTYPE.COACH or REWARDTYPE.ASSIST => MentorTable.Find_rune_id(reward.RewardKey)?.img_path,
        REWARDTYPE.DOUBLE_EXP => ToolImages + "Shop_Icon_Exp_0.png",
        REWARDTYPE.DOUBLE_COIN => ToolImages + "Shop_Icon_Coin_0.png",
        REWARDTYPE.USEREXP => ToolImages + "Mission_userexp.png",
        REWARDTYPE.GameCoin => ToolImages + "GameCoin.png",
        REWARDTYPE.SkillCard => $"{SingleImages}skillicon/skill_{LuaUtil.SkillGroupById((uint)reward.RewardKey)}.png",
        REWARDTYPE.ITEM => IconOfItem(reward.RewardKey),
        REWARDTYPE.RechargeCard => ToolImages + "rechard.png",
        REWARDTYPE.GTitle => $"assets/zanralobby/res/images/gtitle/gtitle_{reward.RewardKey}.png",
        _ => null,
    };

    private static string? IconOfItem(int id)
    {
        BackPackData? item = PublicGameData.GetBackpackDataByID(id);
        if (item is null)
        {
            Log.Error("empty shop item :" + id);
        }

        return item?.icon;
    }
}
