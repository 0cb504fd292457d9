/// <summary>Names of the lobby's text files.</summary>
public static class TextBundleCount
{
    /// <summary>
    /// Ends in a slash, so it can be put straight before a name: with HERODATA it gives
    /// "text/herodata".
    /// </summary>
    public const string pre = "text/";
    public const string HERODATA = "herodata";
    public const string TRAININGINFOR = "ch_3v3_training_formation";
    public const string ACHIEVEMENT = "ch_achievement";
    public const string BOXDATA = "ch_boxdata";
    public const string COACH = "ch_coach";
    public const string exp = "ch_exp";
    public const string GAMERANK = "ch_game_rank";
    public const string GUIDEARROWSTATE = "ch_guide_arrow_state";
    public const string HEADFRAME = "ch_headframe";
    public const string HONOR = "ch_honor";
    public const string PLOT = "ch_plot";
    public const string QUEST = "ch_quest";
    public const string QUESTSHOP = "ch_quest_shop";
    /// <summary>
    /// The member is spelt with a Q but its value with a g, so a search for one does not find the
    /// other.
    /// </summary>
    public const string REQULAR = "ch_regular";
    /// <summary>
    /// Already begins with the folder and has capitals, unlike the other names; with pre before it,
    /// it would read "text/text/ch_RewardBox".
    /// </summary>
    public const string REWARDBOX = "text/ch_RewardBox";
    public const string RUNE = "ch_rune";
    public const string SHOP = "ch_shop";
    public const string SIGN = "ch_sign";
    public const string SKILL = "ch_skill";
    public const string SKIN = "ch_skin";
    public const string STORY = "ch_story";
    public const string STRONGEST = "ch_strongest_pos";
    public const string TRAIN = "ch_train";
}
