/// <summary>Paths of pictures, screens and sounds; "{0}" stands for the number of one of them.</summary>
public static class ABNameConst
{
    /// <summary>A character's head, by skin.</summary>
    public const string HeadIconPath = "assets/zanrashare/images/headicon/Player_{0}.png";

    /// <summary>A skill's icon.</summary>
    public const string SkillIconPath = "assets/zanralobby/res/unpackedimages/skillIcon/skill_{0}.png";

    public const string HalfLengthPath = "assets/zanralobby/res/images/halflength/inGame_toturial_{0}.png";
    public const string PositionImgPath = "assets/zanrashare/images/common/metalui/position_{0}.png";
    public const string Images_Event = "assets/zanralobby/res/images/event";
    public const string Images_UserIcon = "assets/zanralobby/res/images/usericon";

    public const string MetalUIPath = "images/common/metalui/";
    public const string UserIconPath = "images/userIcon/";
    public const string SkinIconPath = "images/skinIcon/skin_";
    public const string RankPath = "images/rank/rank_{0}_00";
    public const string RewardFramePath = "Images/RewardIcon/Frame_{0}";
    public const string RewardRechargeCardPath = "Images/RewardIcon/RechargeCard_{0}";

    public const string BUTTON = "images/common/button/button";
    public const string BUTTONSMALLUI = BUTTON;
    public const string SKILLTYPE = "images/skill/skilltype/skilltype";
    public const string MYLOGIN = "prefab/popwin/mylogin/mylogin";
    public const string BACKPACK = "prefab/slot/backpack/backpack";
    public const string ZanraGAME_TITLE = "prefab/functionpanel/zanragame_title/zanragame_title";
    public const string SoundBG = "sounds/bg/bg";
    public const string SoundCHARACTER = "sounds/character/character";
    public const string SoundEFFECT = "sounds/effect/effect";

    public const string txtData = "text";
    public const string tableData = "table";
    public const string match = "match";
    public const string tools = "tools";
    public const string EFFECT = "effect/effect";
}
