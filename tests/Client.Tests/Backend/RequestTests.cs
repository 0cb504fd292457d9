using Result = GameResultHeroSlot.GameResultHeroSlotData;

/// <summary>The grammar of a query, and the builders that depart from it.</summary>
public sealed class RequestTests : IDisposable
{
    private const string Me = "name=A+%26+B&iconid=1&frame=0&stage=0";

    /// <summary>What is sent before the language's pair, or none.</summary>
    private static readonly (Action<HttpModule> Build, string? Sent)[] s_cases =
    [
        (http => http.GetPush(), "/GetLuaInfo?"),
        (http => http.Heartbeat(), "/Heartbeat?"),
        (http => http.SocketGet("NoQuery", true), null),
        (http => http.MatchSocketGet("NoQuery"), null),
        (http => http.CommonAccess("X", """{"a":-1,"b":"t u","c":true,"d":0.5,"e":[1]}"""),
            "/X?sid=S&a=-1&b=t u&c=True&d=0.5&e=nested"),
        (http => http.SendMsg("X", new { id = 3 }), "/X?sid=S&id=3"),
        (http => http.MatchCommonAccess("X", """{"a":1}"""), "/X?sid=S&a=1"),
        (http => http.UseGift("s", "a b~(*)-_.\n篮"), "/UseGift?sid=s&code=a+b~(*)-_.%0a%e7%af%ae"),
        (http => http.UseGift("s", "@&;:<>=?\"'/\\!#%+$,{}|^[]`"),
            "/UseGift?sid=s&code=%40%26%3b%3a%3c%3e%3d%3f%22%27%2f%5c%21%23%25%2b%24%2c%7b%7d%7c%5e%5b%5d%60"),
        (http => http.SetUserName("s", "a\" \\", 2), "/SetUserName?sid=s&name=a_+_&iconid=2&ipv6="),
        (http => http.ChangeAchievement("s", "7"), "/ChangeAchieveTitle?sid=s&title_id=7"),
        (http => http.ReplyFriendApply("s", "&fuid=12", 1), "/ReplyFriendApply?sid=s&fuid=12&reply=1"),
        (http => http.BuyShopItem("s", 1, 2, 3, 4, 5, 6), "/BuyShopItem?sid=s&id=1&num=2&cost=3&index=4"),
        (http => http.TrainingPlayer(2, null), "/TrainingPlayer?sid=S&playerid=2&use_book="),
        (http => http.SelectInitRole("s", 5), "/SelectInitRole?sid=s&side=5"),
        (http => http.SetStrongestBattleResult("1", "2", 3, 4, 5, 6, "a&", "b", "7", "8"),
            "/SetStrongestBattleResult?&uid1=1&uid2=2&point1=3&point2=4"
                + "&pos=5&index=6&name1=a%26&name2=b&icon1=7&icon2=8"),
        (http => http.CreateGuild("s", "n", null, "i", 1, 2),
            "/CreateGuild?sid=s&name=n&notice=&icon=i&status=1&rank_stage=2"),
        (http => http.ReplyGuildApply("s", 0, 1), "/ReplyGuildApply?sid=s&reply=1"),
        (http => http.ModifyGuildInfo("s", null, 0, int.MinValue, ""), "/ModifyGuildInfo?sid=s"),
        (http => http.ModifyGuildInfo("s", "", 1, 0, "i"),
            "/ModifyGuildInfo?sid=s&notice=&status=1&rank_stage=0&icon=i"),
        (http => http.BindGuestUser("g", "n"), "/BindGuestUser?guestsdkuid=g&newsdkuid=n&sid=S"),
        (_ => SceneData.LayoutOperation = "3001001", "/LastOperation?sid=S&op=3001001&scene=3001"),
        (_ => SceneData.LayoutOperation = "300", null),
        (http => http.Identification("1"), null),
        (http => http.SetRankGameResult(
            1, new Result { charID = 2, score = 3, three_score = 4, rebound = 5, steal = 6 }, "g"),
            "/SetRankGameResult?sid=S&win=1&playerid=2&score=3&three_points=4&backboard=5"
                + "&block=0&assists=0&steals=6&guid=g"),
        (http => http.InitConnect(true), "/InitConnect?sid=S&guid="),
        (http => http.StartMatching("s", 5, "unused"),
            "/StartMatching?sid=s&type=5&level=0&name=A+%26+B&icon=1&frame=0&stage=0"),
        (http => http.ChangeTeamReady(42), "/ChangeTeamReady?teamid=42"),
        (http => http.ReplyMatchInvite(1, 0, 2, 3, 2),
            $"/ReplyMatchInvite?sid=S&{Me}&vipLevel=0&fuid=1&reply=0&teamid=2&mode=3"),
        (http => http.ReplyMatchInviteClone(1, 0, 2, 3),
            $"/ReplyMatchInvite?sid=S&{Me}&fuid=1&reply=0&teamid=2&mode=3&is_clone=1"),
        (_ => PublicMatchData.InviteStranger = true, null),
        (http => http.CreateMatchTeam(), null),
        (http => http.CreateMatchTeam(), $"/CreateMatchTeam?sid=S&{Me}&vipLevel=0&vip_show=1"),
        (http => http.StartTeamRankMatch(1), "/StartSixTeamMatch?sid=S&teamid=1"),
        (_ => PublicGameData.IsRankTeamMatch = true, null),
        (http => http.StartTeamRankMatch(1), "/StartTeamRankMatch?sid=S&teamid=1"),
        (_ => PublicMatchData.TeamMode = PublicMatchData.TeamMatchMode.Multi_2v2, null),
        (http => http.StartTeamRankMatch(1), "/StartFourTeamMatch?sid=S&teamid=1"),

        // Outside the lobby, and without a session.
        (_ => MatchManager.isActived = false, null),
        (http => http.InitConnect(false), null),
        (_ => Finish(ZanraLobby2Game.GameMode.SINGLE_3ON3), null),
        (_ => Finish(ZanraLobby2Game.GameMode.MULTI_2ON2), "/InitConnect?sid=S&guid=abc"),
        (_ => UsersDataManager.instance.playUserData = new UserData(), null),
        (http => http.GetNotice(), null),
        (http => http.CheckIfTimeOut(), null),
    ];

    private readonly ScriptGame _game = new();
    private readonly SilentBackEnd _backEnd;

    public RequestTests()
    {
        _backEnd = SilentBackEnd.OfFunctions(_game.Engine);
        Ko.LocalUserData.language = Ko.Language.CHN;
        UsersDataManager.instance.playUserData = new UserData { sid = "S", userName = "A & B" };
    }

    public void Dispose()
    {
        _backEnd.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void EachBuilderSendsItsText() => Assert.All(s_cases, row =>
    {
        row.Build(HttpModule.instance);
        Assert.Equal(row.Sent is null ? [] : [$"{row.Sent}&language=2"], _backEnd.HeardRequests());
    });

    [Fact]
    public void ASecondQuestionMarkEndsTheQuery()
    {
        HttpModule.instance.MatchSocketGet("X?a=1?b=2");
        Assert.Equal(["""{"key":"1999","is_match":"1","path":"/X","query":"a=1"}"""], _backEnd.Heard());
    }

    [Fact]
    public void ABattleReportHasFifteenKeysForEachOfAtMostSixPlayers()
    {
        HttpModule.instance.BattleEnd(
            1, 2, 3, 4, 5, 6, 7, 8, null, [.. Enumerable.Repeat(new Result { playerName = "&win=0" }, 7)]);
        string[] keys = Keys(Assert.Single(_backEnd.HeardRequests()));
        Assert.Equal(
            "sid win mode player1 player2 player3 mvp ismvp game_guid curplayerid player_pos "
                + "score three_score total_score rebound "
                + "assists steals block dribble stage train_mode train_time isstory isgude coach skin1 play1_uid",
            string.Join(' ', keys[..27]));
        Assert.Equal((26 + (6 * 15) + 1, "play6_threePointTry"), (keys.Distinct().Count(), keys[^2]));
    }

    [Fact]
    public void TheLoginsCarryTheDevicesFactsInTheirOrder()
    {
        const string Device = "device_name device_model os_name os_ver mac_addr udid app_channel app_ver network";
        const string Account = "account_id old_accountid device_width device_height";
        HttpModule.instance.GameLogin("a &b", "p=?", "1");
        HttpModule.instance.SdkLogin("u", "1", 1.5f, "t");
        List<string> sent = _backEnd.HeardRequests();
        Assert.StartsWith("/login?account=a+%26b&pwd=p%3d%3f&version=1&", sent[0]);
        Assert.Equal(
            [
                $"account pwd version {Device} {Account} language",
                $"sdkuid version {Device} reach_login_time {Account} token login_channel "
                    + "platform sdk_version deviceid isp ipv6 language",
            ],
            sent.Select(request => string.Join(' ', Keys(request))));
    }

    private static string[] Keys(string request)
        => [.. request.Split('?')[1].Split('&').Select(pair => pair.Split('=')[0])];

    private static void Finish(ZanraLobby2Game.GameMode mode)
    {
        (ZanraLobby2Game.Instance.gameMode, PublicMatchData.Match_Room_Guid) = (mode, "abc");
        PublicMatchData.ResultNotice();
    }
}
