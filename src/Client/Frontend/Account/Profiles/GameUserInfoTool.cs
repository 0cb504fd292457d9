using Newtonsoft.Json.Linq;

/// <summary>Fetches the profile of any account.</summary>
public sealed class GameUserInfoTool
{
    /// <summary>The profile in the latest reply. Each reply makes a new one.</summary>
    public TeamUserData userData = new();

    [field: OfAccount]
    public static GameUserInfoTool Instance { get; } = new();

    private static UserData Own => UsersDataManager.instance.playUserData;

    /// <summary>Asks for a profile and hands it over. When the request fails, nobody is called.</summary>
    public HqSocket.HqSocketMsg? GetUserDetailInfo(int uid, Action<TeamUserData>? done)
        => HttpModule.instance.GetUserAccountInfo(Own.sid, uid, null, OnSuccessGetInfo, () => done?.Invoke(userData));

    public void OnSuccessGetInfo(string reply)
    {
        Log.Info("&&&&&&&&&&&  OnSuccessGetInfo " + reply);
        userData = new();
        try
        {
            JToken detail = Reply.Detail(reply);
            ReadStanding(detail);
            ReadTotals(detail);
            ReadRecent(detail.Field("recent_game_datas"));
        }
        catch (Exception error) when (Reply.IsMalformed(error))
        {
            Log.Error("Exception: " + error.Message);
            return;
        }

        if (userData.uid == Own.uid)
        {
            // Stages count downwards, and 0 is none.
            Own.max_stage = userData.maxStage == 0
                ? userData.rankStage
                : Math.Min(userData.maxStage, userData.rankStage);
        }
    }

    /// <summary>Adds the characters of a list. The first of them gives the profile its position.</summary>
    public void ParseGetUsualPlayers(JToken? list, List<FrequentHeroData> heroes)
    {
        FrequentHeroData[] read = [.. (list as JArray ?? []).Select(
            hero => KoDataParseMgr.ReadHero(hero, CommonFunc.ParseIntFromString))];
        heroes.AddRange(read);
        if (read is [{ } first, ..]
            && CharacterDataManager.instance.GetCharacterDataByID(first.heroID) is { } character)
        {
            userData.oftenUsePosition = character.position;
        }
    }

    public void ParseMatchGames(JToken? list, List<MatchGameData> modes)
        => modes.AddRange((list as JArray ?? [])
            .Select(mode => KoDataParseMgr.ReadMode(mode, (data, key) => data.Int(key))));

    private void ReadStanding(JToken detail)
    {
        userData.uid = detail.Int("uid", 0);
        userData.name = detail.Text("name");
        userData.level = detail.Int("level", 0);
        userData.exp = detail.Int("exp", 0);
        userData.icon = detail.Int("icon", 0);
        userData.frame = detail.Int("frame", 0);
        userData.goodNum = detail.Int("battle_good", 0);
        userData.BadNum = detail.Int("battle_bad", 0);
        userData.friendNum = detail.Int("friend_num", 0);
        userData.playerNum = detail.Int("player_num", 0);
        userData.skinNum = detail.Int("skin_num", 0);
        userData.MVPNum = detail.Int("mvp", 0);
        userData.credit = detail.Int("credit", 0);
        userData.gTitle = detail.Int("gtitle", 0);
        userData.feats = [.. detail.Items("feats").Select(feat => new HonorData
        {
            id = feat.Int("id"),
            levelList = [new HonorLevelData { level = feat.Int("level"), iconid = feat.Int("id") }],
        })];
        userData.pre_online_seconds = detail.Int("pre_online_seconds", 0);
        userData.rankStage = detail.Int("stage", 0);
        userData.maxStage = detail.Int("max_stage", 0);
        userData.regularLevel = detail.Int("regular_level", 0);
        userData.maxRegular = detail.Int("max_regular", 0);
        userData.guildName = detail.Text("guild_name");
        userData.guildIcon = detail.Text("guild_icon");
        userData.mostMvpPlayer = detail.Int("most_mvp_player", 0);
        userData.looks = [.. detail.Items("looks").Select(look => (int)look)];
        ParseGetUsualPlayers(detail.Field("usual_player_list"), userData.heroList);
    }

    private void ReadTotals(JToken detail)
    {
        userData.max3v3StayWin = detail.Int("max_3v3_stay_win", 0);
        userData.maxRankStayWin = detail.Int("max_rank_stay_win", 0);
        userData.totalGames = detail.Int("total_games", 0);
        userData.totalWin = detail.Int("total_win", 0);
        userData.totalLose = detail.Int("total_lose", 0);
        userData.totalScore = detail.Int("total_score", 0);
        userData.totalThreePoints = detail.Int("total_three_points", 0);
        userData.totalBackBoard = detail.Int("total_backboard", 0);
        userData.totalBlock = detail.Int("total_block", 0);
        userData.totalAssists = detail.Int("total_assists", 0);
        userData.totalSteals = detail.Int("total_steals", 0);
        userData.totalFloors = detail.Int("total_floor_ball", 0);
        ParseMatchGames(detail.Field("match_games"), userData.matchGameList);
        ParseMatchGames(detail.Field("recent_match_games"), userData.recentGameList);
    }

    private void ReadRecent(JToken? recent)
    {
        userData.recentGames = recent.Int("recent_games", 0);
        userData.recentWin = recent.Int("recent_win", 0);
        userData.recentLose = recent.Int("recent_lose", 0);
        userData.recentScore = recent.Int("recent_score", 0);
        userData.recentThreePoints = recent.Int("recent_three_points", 0);
        userData.recentBackBoard = recent.Int("recent_backboard", 0);
        userData.recentBlock = recent.Int("recent_block", 0);
        userData.recentAssists = recent.Int("recent_assists", 0);
        userData.recentSteals = recent.Int("recent_steals", 0);
        userData.recentFloors = recent.Int("recent_floor_ball", 0);
    }
}
