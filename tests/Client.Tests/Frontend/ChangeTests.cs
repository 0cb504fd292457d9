/*
 * Sends the requests of a table one after another from a logged-in game to a test server, and
 * leaves the page before each answer is handled. What the server stores is compared from before to
 * after, to prove that each request did something. One test runs the table twice, with the line
 * intact and with the line broken after the server has acted. The other looks through the server's
 * request methods by reflection, so that a new request has to be entered in one of the two lists.
 * Uid and the rows that use it need the login that the constructor makes.
 */
using System.Reflection;
using BackEnd;
using Newtonsoft.Json;
using Sideline;

/// <summary>
/// Whatever a request changes reaches the account, also when its screen is left before the answer, and when the answer is lost
/// with the line.
/// </summary>
public sealed class ChangeTests : IDisposable
{
    /// <summary>
    /// Stored as today's play time just before getLimitLoginRewards is asked for, so that the
    /// reward has been earned by then.
    /// </summary>
    private const int SecondsToWin = 600;
    /// <summary>
    /// A skill that two LearnSkill rows share: one asks for 201, the other for 100201. The first
    /// row deletes by the remainder, and 100201 % 100000 is 201 too, so neither is known any more
    /// when it is to be learnt.
    /// </summary>
    private const int Floater = 201;

    /// <summary>
    /// Every request that changes what an account has, with something that it can ask for: some of everything is there, and the
    /// rest is seen to on the way.
    /// </summary>
    private static readonly (string Function, Func<World, int, object> Values)[] s_changes =
    [
        ("ChangeUserName", (_, _) => new { name = "Zoe" }),
        ("ChangeIcon", (_, _) => new { iconid = 7 }),
        ("ChangeHeadFrame", (_, _) => new { frame = 4 }),
        ("MarkPlayer", (_, _) => new { playerid = 4 }),
        ("BuyPlayer", (_, _) => new { id = 38, cost_type = 1 }),
        ("BuyPlayerUseFrag", (_, _) => new { playerid = 17 }),
        ("BuyPlayerSkin", (_, _) => new { id = 1104, type = 2 }),
        ("ChangePlayerSkin", (_, _) => new { playerid = 4, skinid = 1004 }),
        ("ChangeSkinAttribute", (_, _) => new { id = 1104, attribute = 2 }),
        ("BuySkinUseFrag", (world, _) => After(new { skinid = 1104 }, world, $"DELETE FROM skins WHERE id = 1104")),
        ("TakeOffOrEquipOrnament", (_, _) => new { playerid = 2, id = 1 }),
        ("EquipRune", (_, _) => new { insid = 1, pos = 1 }),
        ("TakeOffRune", (_, _) => new { insid = 1 }),
        ("BuyCoach", (_, _) => new { id = 9, type = 1 }),
        ("ComposeCoach", (world, uid) => After(
            new { id = 10 }, world, $"INSERT OR REPLACE INTO items VALUES ({uid}, {Reward.MentorPiece}, 10)")),
        ("ComposeAssistCoach", (world, uid) => world.Database
            .All($"SELECT insid FROM mentors WHERE uid = {uid} AND id = 8 ORDER BY insid DESC LIMIT 5", row => row.GetInt32(0))
            .Index().ToDictionary(each => $"insid{each.Index + 1}", each => each.Item)),
        ("EquipAssistCoach", (world, uid) => new
        {
            page = 1, insid = world.Database.Number($"SELECT insid FROM mentors WHERE uid = {uid} AND id = 9"),
        }),
        ("ChangeCoachByPage", (_, _) => new { page = 2, coach_id = 3 }),
        ("BuyCoachPage", (_, _) => new { cost_type = 1 }),
        ("ModifyCoachPageName", (_, _) => new { page = 1, name = "Dawn" }),
        ("LearnSkill", (world, uid) => After(
            new { playerid = 2, skill_id = Floater, cost_type = 1 }, world, $"DELETE FROM skills WHERE id % 100000 = {Floater}")),
        ("EquipOrOffSkill", (_, _) => new { playerid = 2, skill_id = Floater }),
        ("BuySkillSlot", (_, _) => new { playerid = 2, skill_type = 1, pos = 2, day = 7 }),
        ("LearnSkill", (world, _) => After(
            new { playerid = 2, skill_id = 100_000 + Floater, cost_type = 1 }, world, $"UPDATE characters SET exp = 1000")),
        ("UseBagItem", (_, _) => new { id = 14, num = 1 }),
        ("UseExpPotion", (world, uid) => After(
            new { playerid = 2, potionkey = 1 }, world, $"INSERT OR REPLACE INTO items VALUES ({uid}, 131, 3)")),
        ("SellBagItem", (_, _) => new { id = 2017, num = 2 }),
        ("SendWorldMsg", (world, uid) => After(
            new { }, world, $"INSERT OR REPLACE INTO items VALUES ({uid}, {Reward.Horn}, 2)")),
        ("BuyShopItem", (_, _) => new { id = 1, num = 2, cost = 1 }),
        ("BuyShopRune", (_, _) => new { type = 7 }),
        ("BuyStrongestShop", (world, uid) => After(
            new { id = (world.Today.Number % 8) + 1 },
            world, $"INSERT OR REPLACE INTO items VALUES ({uid}, {Reward.DuelMedal}, 50)")),
        ("getWinReward", (_, _) => new { id = 1 }),
        ("ReceiveStoryStarReward", (_, _) => new { part = 1 }),
        ("ReceiveGuideReward", (_, _) => new { id = 1 }),
        ("ReceiveInGameGuideReward", (_, _) => new { step = 3 }),
        ("GetAdvanceRewardList", (world, uid) => After(
            new { section = 1 }, world, $"INSERT INTO training_sections (uid, section, passed) VALUES ({uid}, 1, 7)")),
        ("SignUp", (_, _) => new { day = 1 }),
        ("ReceiveLoginReward", (_, _) => new { id = 2 }),
        ("getLimitLoginRewards", (world, uid) => After(
            new { }, world, $"INSERT OR REPLACE INTO play_times VALUES ({uid}, {world.Today.Number}, {SecondsToWin})")),
        ("PumpLuckDraw", (_, _) => new { }),
        ("SubmitAchievement", (world, _) => After(new { id = 31 }, world, $"UPDATE matches SET points = 999")),
        ("ChangeAchieveTitle", (world, uid) => After(
            new { title_id = 1 }, world, $"INSERT INTO titles (uid, id) VALUES ({uid}, 1)")),
        ("UseGift", (_, _) => new { code = "STREETCOURT" }),
        ("SubmitQuest", (world, _) => After(
            new { id = QuestsOf(world)[0] }, world,
            $"UPDATE matches SET won = 1, points = 9, threes = 9, rebounds = 9, steals = 9, assists = 9, blocks = 9")),
        ("ReceiveActiveBoxReward", (world, uid) => After(new { boxid = 1 }, world, $"""
            INSERT INTO claims VALUES ({uid}, {ClaimOf(world, 1)}), ({uid}, {ClaimOf(world, 2)})
            """)),
        ("TakeMail", (world, uid) => new
        {
            mail_id = world.Database.Number($"SELECT id FROM mails WHERE uid = {uid} AND rewards <> '' AND NOT is_taken"),
        }),
        ("ReadMail", (world, uid) => After(
            new { mail_id = world.Database.Number($"SELECT max(id) FROM mails WHERE uid = {uid}") },
            world, $"UPDATE mails SET rewards = '', is_read = id < (SELECT max(id) FROM mails WHERE uid = {uid})")),
        ("ReadPaper", (world, uid) => After(
            new { index = world.Database.Number($"SELECT max(id) FROM notes WHERE uid = {uid}") },
            world, $"UPDATE notes SET is_read = id < (SELECT max(id) FROM notes WHERE uid = {uid}) WHERE uid = {uid}")),
        ("ReplyFriendApply", (world, uid) => new
        {
            fuid = world.Database.Number($"SELECT asker FROM friend_wishes WHERE uid = {uid}"), reply = 1,
        }),
        ("DeleteFriend", (world, uid) => new { fuid = world.Friends.Of(uid)[0] }),
        ("ModifyGuildInfo", (_, _) => new { notice = "Bring two friends." }),
        ("ReplyGuildApply", (world, _) => new { applyid = world.Database.Number($"SELECT id FROM club_wishes"), reply = 1 }),
        ("ChangeMemberPower", (world, uid) => new { memberid = world.Clubs.MembersOf(world.Clubs.Of(uid)!.Club)[^1], type = 2 }),
        ("ReceiveGuildChest", (_, _) => new { step = 1 }),
        ("ExitGuild", (_, _) => new { }),
        ("ApplyGuild", (world, _) => After(
            new { guild_id = world.Database.Number($"SELECT max(id) FROM clubs") },
            world, $"UPDATE clubs SET status = 1, rank_stage = 0; UPDATE accounts SET left_club = 0")),
        ("CreateGuild", (world, uid) => After(
            new { name = "Ann's own", notice = "", icon = "1_1_1", status = 1, rank_stage = 0 },
            world, $"DELETE FROM club_members WHERE uid = {uid}")),
    ];

    /// <summary>
    /// The rest of the requests that are not called "Get". They ask, or change what a screen asks for each time, or belong to
    /// the first login or to a match, after which the lobby asks for everything.
    /// </summary>
    private static readonly string[] s_others =
    [
        "CoinRankInfo", "LevelRankInfo", "RankGameFriendList", "SearchUser", "WatchMatch", "WinReward",
        "getLimitLoginRewardsInfo", "GameMainInfo", "Tutorial_ForSyslog",
        "ApplyFriend", "SearchGuild", "CancelGuildApply", "DelMail", "DelPaper", "PraiseEvaluation", "SendEvaluation", "SendPaper",
        "SetUserName", "SelectInitRole", "BattleEnd", "SetStoryResult", "SetStrongestBattleResult", "SetBattleFeedback",
        "FreshSameProfessionShop", "SetRegularPlayers", "RegularEnemyPlayerInfo",
    ];

    /// <summary>
    /// Made before the game, which is given this server in the constructor.
    /// </summary>
    private readonly TestServer _server = new(options => PuppetGame.Into(options) with { SampleLines = 8 });
    private readonly OnlineGame _game;
    private readonly Player _player;

    public ChangeTests()
    {
        _game = new OnlineGame(_server);
        _player = new Player(_game.Game);
        // These switches are static and belong to no one game, so they are cleared before the
        // login. The test takes an open window as the sign of gifts, and a window from anything
        // else would upset that count.
        GamePromotionCtrl.IfShowPromotionTwice = GameProfitLoginCtrl.IfShowPuzzleDrawTwice
            = GameProfitLoginCtrl.IfShowProfitLoginTwice = false;
        ScreenVisit.GoToTitle(_player.WaitFor);
        ScreenVisit.LogIn(_player.WaitFor);
    }

    /// <summary>
    /// Comes from the game's own user data and is read anew at each use, so it means something only
    /// after the login.
    /// </summary>
    private static int Uid => UsersDataManager.instance.playUserData.uid;

    /// <summary>
    /// The game goes first, while the server that it talks to is still there.
    /// </summary>
    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    /// <summary>
    /// Each case gets a new instance, and with it a server and an account that the other has not
    /// touched. In both the screen is left too early; with true the answer is lost as well.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_request_has_changed_reaches_the_account(bool isLost)
    {
        // The wait before connecting again is set to nothing, as the line breaks once for nearly
        // every row.
        HqFuncSocket.instance.RetryConnectWaitSeconds = 0;
        View screen = View.Present!;
        // The order of the rows matters, for all of them work on one account. TakeOffRune needs
        // the rune that EquipRune has put on, EquipAssistCoach looks for the coach 9 that BuyCoach
        // has bought, and a club can be applied for only once ExitGuild is through.
        foreach ((string function, Func<World, int, object> values) in s_changes)
        {
            if (isLost && function == "SendWorldMsg")
            {
                // Who loses his line before he has blown the horn has it again.
                continue;
            }

            // The values are worked out on the server only now, since many are looked up in what
            // earlier rows have left. The names of the object become those of the query: new { id
            // = 38, cost_type = 1 } is sent as {"id":38,"cost_type":1}.
            string query = JsonConvert.SerializeObject(_server.Peek(world => values(world, Uid)));
            // Has to follow the line above, which may itself change the database through After.
            // Taken sooner, the snapshot would differ because of that preparation, and a request
            // that did nothing would pass.
            string[] before = _server.Peek(Holdings.Stored);
            bool hasGifts = false;
            // Two ways for the answer: the usual callback belongs to the screen and must not run
            // once the page is turned, while keep still has to. It only notes whether the answer
            // brings rewards.
            screen.Ask(
                HttpModule.instance.CommonAccess(function, query),
                _ => Assert.Fail($"Nobody was there any more to see the answer to {function}."),
                keep: detail => hasGifts = detail.Has("rewards"));
            // Nothing is played between asking and turning, so the page is gone by the time the
            // answer can be dealt with.
            screen.TurnPage();
            if (isLost)
            {
                LoseTheAnswer(function, before);
            }

            _game.Settle();
            // Guards the test against proving nothing: a request that was refused, or that touches
            // only what Holdings leaves out, would otherwise go by unnoticed.
            Assert.True(
                !before.SequenceEqual(_server.Peek(Holdings.Stored)),
                $"{function} has changed nothing that {nameof(Holdings)} compares.");
            // A window must be open exactly if rewards were noted, also after the screen was left.
            // The function stands on both sides only so that a failure names it.
            Assert.Equal((function, hasGifts), (function, KoPOPWINMgr.popWinList.Count > 0));
            // Leaves the next row an empty list, or its count would include these windows.
            KoPOPWINMgr.HideAllWin();
        }

        Assert.Empty(_game.Game.Problems);
    }

    /// <summary>
    /// A request goes by its path, or by its method's name if it has none. The comparison heeds
    /// case: "getWinReward" does not begin with "Get" and so has to be listed, while
    /// "GetAdvanceRewardList" is in the table without being demanded here. Open requests and
    /// methods that return nothing are passed over.
    /// </summary>
    [Fact]
    public void Every_request_that_changes_an_account_is_among_them() => Assert.Empty(
        from type in typeof(Call).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public)
        from request in method.GetCustomAttributes<RequestAttribute>()
        let name = request.Path ?? method.Name
        where !request.IsOpen && method.ReturnType != typeof(void)
        where !name.StartsWith("Get", StringComparison.Ordinal) && !s_others.Contains(name)
        where !s_changes.Any(change => change.Function == name)
        select name);

    /// <summary>
    /// Prepares the database for a row and hands the values on as they are. C# works out the
    /// arguments first, so a query inside the values, such as the newest mail for ReadMail, still
    /// sees what was there before the change.
    /// </summary>
    private static object After(object values, World world, FormattableString change)
    {
        world.Database.Execute(change);
        return values;
    }

    /// <summary>A third of all quests in turn.</summary>
    private static int[] QuestsOf(World world)
        => [.. Table.Of("quests").Rows.Select(row => row.Number("id")).Where(id => (id - 1) % 3 == world.Today.Number % 3)];

    /// <summary>
    /// On day 7, 7 % 3 is 1, which picks the quests 2, 5, 8 and so on if the ids run without gaps;
    /// place 1 then gives "quest/7/5". SubmitQuest uses place 0, so the box's claims take 1 and 2
    /// and do not meet it.
    /// </summary>
    private static string ClaimOf(World world, int place) => $"quest/{world.Today.Number}/{QuestsOf(world)[place]}";

    /// <summary>The back end does what is asked, and the line breaks before the game has heard of it.</summary>
    private void LoseTheAnswer(string function, string[] before)
    {
        // A single step lets the request go out. After it only the server is watched and the game
        // stands still, so the change is stored before the game can deal with the answer.
        _game.Engine.Step();
        Eventually.Holds(() => !before.SequenceEqual(_server.Peek(Holdings.Stored)), $"The back end does {function}.");
        // Only now may the line break: any sooner, the request itself could be lost instead of its
        // answer. The caller goes on once the game is connected again.
        HqFuncSocket.instance.SetReConnectStatus();
        _player.WaitFor(HqFuncSocket.instance.IsConnected);
        _game.Game.Play(0.5);
    }
}
