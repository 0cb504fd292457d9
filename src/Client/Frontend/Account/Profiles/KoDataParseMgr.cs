using Newtonsoft.Json.Linq;

/// <summary>Reads the replies about a profile, and keeps the latest for the screens that show it.</summary>
public sealed class KoDataParseMgr
{
    public readonly List<FrequentHeroData> frequentHeroList = [];
    public BaseInfoData? userBaseInfoData;
    public BattleInfoData? battleInfoData;

    public static KoDataParseMgr Instacne { get; } = new();

    public void BattleFeedbackInfoParse(string reply)
    {
        JToken detail = Reply.Detail(reply);
        userBaseInfoData = new()
        {
            userPraise = detail.Int("battle_good"),
            userTread = detail.Int("battle_bad"),
            creditScore = detail.Int("credibility_score"),
            clubName = detail.Text("guild_name"),
            clubIcon = detail.Text("icon"),
        };
    }

    public void ParseBattleInfo(string reply)
    {
        JToken detail = Reply.Detail(reply);
        ReadBattles(detail, (data, key) => data.Int(key), ref UsersDataManager.regularLevel);
    }

    public void ParseGetUsualPlayers(string reply) => ReadHeroes(Reply.Detail(reply), (hero, key) => hero.Int(key));

    /// <summary>Reads another player's profile. At a fault it stops, and keeps what it has read.</summary>
    public void ParseGetFriendBaseInfo(string reply)
    {
        try
        {
            JToken detail = Reply.Detail(reply);
            JToken battles = detail.StrictField("battle_info");
            ReadBattles(battles, (data, key) => data.StrictInt(key), ref UsersDataManager.Friend_regularLevel);
            userBaseInfoData = new();
            JToken basics = detail.StrictField("base_info");
            userBaseInfoData.userPraise = basics.StrictInt("battle_good");
            userBaseInfoData.exp = basics.StrictInt("exp");
            userBaseInfoData.userTread = basics.StrictInt("battle_bad");
            userBaseInfoData.creditScore = basics.StrictInt("credibility_score");
            userBaseInfoData.player_num = basics.StrictInt("player_num");
            userBaseInfoData.clubName = basics.Text("guild_name");
            userBaseInfoData.clubIcon = basics.Text("icon");
            ReadHeroes(basics, (hero, key) => hero.StrictInt(key));
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Info(error.Message);
        }
    }

    internal static MatchGameData ReadMode(JToken mode, Func<JToken, string, int> number)
        => new() { mode = number(mode, "mode"), total = number(mode, "total"), win = number(mode, "win") };

    internal static FrequentHeroData ReadHero(JToken hero, Func<JToken, string, int> number)
        => new() { heroID = number(hero, "playerid"), total = number(hero, "total"), rate = number(hero, "rate") };

    private void ReadBattles(JToken battles, Func<JToken, string, int> number, ref int regularLevel)
    {
        BattleInfoData data = battleInfoData = new();
        data.mvpNum = number(battles, "mvp_num");
        data.maxDivision = number(battles, "max_stage");
        data.maxRegular = number(battles, "max_regular");
        data.totalGames = number(battles, "total_games");
        data.totalWin = number(battles, "total_win");
        data.totalLose = number(battles, "total_lose");
        data.totalScore = number(battles, "total_score");
        data.total3Points = number(battles, "total_three_points");
        data.totalRebound = number(battles, "total_backboard");
        data.totalBlock = number(battles, "total_block");
        data.totalAssists = number(battles, "total_assists");
        data.totalSteal = number(battles, "total_steals");
        data.totalFloorball = number(battles, "total_floor_ball");
        regularLevel = number(battles, "regular_level");
        data.matchGameList = [.. battles.StrictField("match_games").Select(mode => ReadMode(mode, number))];
    }

    private void ReadHeroes(JToken detail, Func<JToken, string, int> number)
    {
        frequentHeroList.Clear();
        frequentHeroList.AddRange(detail.StrictField("player_list").Select(hero => ReadHero(hero, number)));
    }
}
