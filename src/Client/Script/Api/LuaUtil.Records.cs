/// <content>
/// Shop items, ranks, profiles, friends and reviews out of scripts' tables, under the keys that scripts use.
/// </content>
public static partial class LuaUtil
{
    /// <summary>
    /// The page picks the class of the record, and one filler then serves them all, since it sets
    /// only what the base class has. Page 3 gives a ShopSkinInfo; 7, like any page not listed,
    /// gives the plain base record. A null table gives null.
    /// </summary>
    public static ShopBaseInfo? LuaTable2ShopBaseInfo(LuaTable? t) => t is null ? null : Filled(
        t.Int("page") switch
        {
            1 => new ShopRecommendingInfo(),
            2 => new ShopPlayerInfo(),
            3 => new ShopSkinInfo(),
            4 => new ShopToolInfo(),
            5 => new ShopGooodInfo(),
            6 => new ShopFragInfo(),
            8 => new ShopPrerogativeInfo(),
            _ => new ShopBaseInfo(),
        },
        t,
        FillShopBaseInfoWithLuaTable);

    /// <summary>The record's lists are added to, not replaced.</summary>
    public static void FillShopBaseInfoWithLuaTable(ShopBaseInfo ret, LuaTable t)
    {
        // Plain fields are overwritten, so filling the same record twice keeps the last table's
        // values here, while its lists end up with the items of both.
        ret.ID = t.Int("id");
        ret.name = t.Text("name");
        ret.des = t.Text("des");
        ret.useway = t.Text("useway");
        ret.page = t.Int("page");
        // A value of any other type, or none at all, becomes null here instead of raising an
        // error.
        ret.rewardData = t["rewardData"] as RewardData;
        ret.rewardDataList.AddRange(t.List<RewardData?>("rewardDataList"));
        ret.iconpath = t.Text("iconpath");
        ret.shopID = t.Int("shopID");
        ret.need_level = t.Int("need_level");
        ret.need_player_level = t.Int("need_player_level");
        ret.sell_coin = t.Int("sell_coin");
        ret.sell_coins.AddRange(t.List<int>("sell_coins"));
        ret.sell_cash = t.Int("sell_cash");
        ret.sell_cashs.AddRange(t.List<int>("sell_cashs"));
        // The field and the key are spelled differently here, as with lable and label below. The
        // key is what scripts write, so a change to one side must not be carried over to the
        // other.
        ret.sell_diomond = t.Int("sell_diamond");
        ret.sell_diamonds.AddRange(t.List<int>("sell_diamonds"));
        ret.sell_str = t.Int("sell_str");
        ret.sell_att = t.Int("sell_att");
        ret.split = t.Int("split");
        ret.lable = t.Int("label");
        ret.lable_list.AddRange(t.List<int>("label_list"));
        ret.lable_value = t.Float("label_value");
        ret.lable_value_list.AddRange(t.List<float>("label_value_list"));
        // The target is built anew from two numbers of a nested table, so nothing of an earlier
        // one is kept.
        ret.gowaytab = new() { path = t.Table("gowaytab").Int("path"), tab = t.Table("gowaytab").Int("tab") };
        ret.quality = t.Int("quality");
        ret.limited_time = t.Int("limited_time");
        ret.prerogative = t.Int("prerogative");
        // The names cross over in these three lines. The key paymentList fills playmentList as
        // bare numbers, while the field paymentList is filled from supportPaymentTypeList.
        // Matching fields to keys by name would swap the two. The casts to PaymentType accept any
        // number, even one the enum does not define.
        ret.paymentTypeList.AddRange(t.List<int>("paymentTypeList").Select(type => (PaymentType)type));
        ret.playmentList.AddRange(t.List<int>("paymentList"));
        ret.paymentList.AddRange(t.List<int>("supportPaymentTypeList").Select(type => (PaymentType)type));
        ret.position = t.Text("position");
    }

    /// <summary>
    /// Only these three keys are read; every other field keeps the value a new record starts with.
    /// </summary>
    public static BackPackData FillBackpackDataWithLuaTable(LuaTable t)
        => new() { id = t.Int("id"), sell = t.Int("sell"), icon = t.Text("icon") };

    /// <summary>
    /// Makes a new record for each call; to refresh one that is already held, call the filler
    /// directly.
    /// </summary>
    public static RankInfo? LuaTable2RankInfo(LuaTable? t)
        => t is null ? null : Filled(new RankInfo(), t, FillRankInfoWithLuaTable);

    /// <summary>
    /// Works on a record the caller owns and overwrites each field listed, whatever it held before.
    /// </summary>
    public static void FillRankInfoWithLuaTable(RankInfo data, LuaTable t)
    {
        data.rank = t.Int("rank");
        data.uid = t.Int("uid");
        // The one value read as a float, so a ranking may be by a fraction; the others are whole
        // or text.
        data.num = t.Float("num");
        data.level = t.Int("level");
        data.icon = t.Int("icon");
        data.userName = t.Text("userName");
        data.rankingType = t.Int("rankingType");
        data.star = t.Int("star");
        data.frame = t.Int("frame");
        data.vipLevel = t.Int("vipLevel");
    }

    /// <summary>
    /// Null in, null out, so a script may pass a missing profile on without testing it first.
    /// </summary>
    public static TeamUserData? LuaTable2TeamUserData(LuaTable? t)
        => t is null ? null : Filled(new TeamUserData(), t, FillTeamUserDataWithLuaTable);

    /// <summary>
    /// Copies a profile field by field. Many keys differ from their fields in spelling or case, and
    /// Lua keys are case-sensitive, so each key has to stay exactly as scripts write it.
    /// </summary>
    public static void FillTeamUserDataWithLuaTable(TeamUserData data, LuaTable t)
    {
        data.uid = t.Int("uid");
        data.name = t.Text("name");
        data.level = t.Int("level");
        data.exp = t.Int("exp");
        data.icon = t.Int("icon");
        data.frame = t.Int("frame");
        // The two battle counts go by other names in the table: battleGood and battleBad.
        data.goodNum = t.Int("battleGood");
        data.BadNum = t.Int("battleBad");
        data.friendNum = t.Int("friendNum");
        data.playerNum = t.Int("playerNum");
        data.skinNum = t.Int("skinNum");
        data.MVPNum = t.Int("mvp");
        data.credit = t.Int("credit");
        data.pre_online_seconds = t.Int("preOnlineSeconds");
        // The current stage comes from the key stage, while the highest one has the same name on
        // both sides.
        data.rankStage = t.Int("stage");
        data.maxStage = t.Int("maxStage");
        data.regularLevel = t.Int("regularLevel");
        data.maxRegular = t.Int("maxRegular");
        data.max3v3StayWin = t.Int("max3v3StayWin");
        data.maxRankStayWin = t.Int("maxRankStayWin");
        data.totalGames = t.Int("totalGames");
        data.totalWin = t.Int("totalWin");
        data.totalLose = t.Int("totalLose");
        data.totalScore = t.Int("totalScore");
        data.totalThreePoints = t.Int("totalThreePoints");
        data.totalBackBoard = t.Int("totalBackboard");
        data.totalBlock = t.Int("totalBlock");
        data.totalAssists = t.Int("totalAssists");
        data.totalSteals = t.Int("totalSteals");
        // Note the small b in this key; its recent counterpart below is recentFloorBall, with a
        // capital.
        data.totalFloors = t.Int("totalFloorball");
        data.recentGames = t.Int("recentGames");
        data.recentWin = t.Int("recentWin");
        data.recentLose = t.Int("recentLose");
        data.recentScore = t.Int("recentScore");
        data.recentThreePoints = t.Int("recentThreePoints");
        data.recentBackBoard = t.Int("recentBackboard");
        data.recentBlock = t.Int("recentBlock");
        data.recentAssists = t.Int("recentAssists");
        data.recentSteals = t.Int("recentSteals");
        data.recentFloors = t.Int("recentFloorBall");
        data.achi_num = t.Int("achi_num");
        data.oftenUsePosition = t.Text("oftenUsePosition");
        data.guildName = t.Text("guildName");
        data.guildIcon = t.Text("guildIcon");
        data.mostMvpPlayer = t.Int("mostMvpPlayer");
        data.gTitle = t.Int("gTitle");
        data.vipLevel = t.Int("vipLevel");
        // These three lists are replaced by new ones, unlike the shop record's, so filling a
        // profile again does not double them. They keep the order in which Rows yields the nested
        // tables.
        data.heroList = [.. t.Table("heroList").Rows().Select(HeroOf)];
        data.matchGameList = [.. t.Table("matchGameList").Rows().Select(GamesOf)];
        data.recentGameList = [.. t.Table("recentGameList").Rows().Select(GamesOf)];
    }

    /// <summary>
    /// Built in one expression with no separate filler, so a friend is made anew and never
    /// refreshed in place. The seconds are read as a long here, but as an int and under another key
    /// in a profile.
    /// </summary>
    public static FriendData? LuaTable2FriendData(LuaTable? t) => t is null ? null : new()
    {
        uid = t.Int("uid"),
        name = t.Text("name"),
        level = t.Int("level"),
        iconid = t.Int("iconid"),
        frame = t.Int("frame"),
        rank_stage = t.Int("rank_stage"),
        pre_online_seconds = t.Long("pre_online_seconds"),
        isOnline = t.Flag("isOnline"),
        status = t.Int("status"),
        pos = t.Int("pos"),
        master = t.Int("master"),
        off_line_num = t.Int("off_line_num"),
        new_msg_num = t.Int("new_msg_num"),
        left_message = t.Int("left_message"),
        last_send_time = t.Int("last_send_time"),
        isGrayAdd = t.Flag("isGrayAdd"),
        isGetNearly = t.Flag("isGetNearly"),
        teamRefuseTime = t.Int("teamRefuseTime"),
        isReady = t.Flag("isReady"),

        // Scripts count the kinds from 1.
        friendType = (EnumFriendType)(t.Int("friendType") - 1),
    };

    /// <summary>
    /// The praise fields are misspelled in the record but not in the table, and the role's key is
    /// all lower case.
    /// </summary>
    public static EvaluationInfo? LuaTable2EvaluationInfo(LuaTable? t) => t is null ? null : new()
    {
        id = t.Int("id"),
        uid = t.Int("uid"),
        playerName = t.Text("playerName"),
        content = t.Text("content"),
        pariseNum = t.Int("praiseNum"),
        isParise = t.Flag("isPraise"),
        isHot = t.Flag("isHot"),
        isDivider = t.Flag("isDivider"),
        roleID = t.Int("roleid"),
    };

    /// <summary>
    /// One reward for each row, in the order of the rows. The four numbers are passed by position,
    /// so their order must match CreateRewardData.
    /// </summary>
    public static List<RewardData> FillRewardDataWithLuaTable(LuaTable luaTable)
        => [.. luaTable.Rows().Select(t => CreateRewardData(t.Int("type"), t.Int("key"), t.Int("param"),
            t.Int("value")))];

    public static RewardData CreateRewardData(int type, int key, int param, int value) => new(type, key, param, value);

    /// <summary>
    /// A plain cast: a number without a name in the enum is returned as it is and raises nothing.
    /// </summary>
    public static REWARDTYPE ParseRewardType(int type) => (REWARDTYPE)type;

    /// <summary>
    /// Returns the record it was given, which lets the callers above test for null, create and fill
    /// in a single expression. The object keeps its own class, so a ShopSkinInfo filled as a
    /// ShopBaseInfo is still a ShopSkinInfo.
    /// </summary>
    private static T Filled<T>(T record, LuaTable t, Action<T, LuaTable> fill)
    {
        fill(record, t);
        return record;
    }

    /// <summary>
    /// The table calls the hero playerId.
    /// </summary>
    private static FrequentHeroData HeroOf(LuaTable t)
        => new() { heroID = t.Int("playerId"), total = t.Int("total"), rate = t.Int("rate") };

    /// <summary>
    /// Serves both the overall and the recent list of games, so a key changed here changes for
    /// both.
    /// </summary>
    private static MatchGameData GamesOf(LuaTable t)
        => new() { mode = t.Int("mode"), total = t.Int("total"), win = t.Int("win") };
}
