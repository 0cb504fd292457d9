using System.Text.Json.Nodes;

namespace BackEnd;

public sealed class ActivityTests : IDisposable
{
    private static readonly TimeSpan s_day = TimeSpan.FromDays(1);

    private readonly TestServer _server = new();
    private Peer _ann;

    public ActivityTests() => _ann = _server.Join("Ann");

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Signing_in_pays_once_a_day_and_each_monday_begins_anew()
    {
        List<int> days = [];

        // The first day is a Saturday.
        for (int i = 0; i < 10; i++)
        {
            Assert.Equal(1, _ann.Ask("GameMainInfo").Number("login_new"));
            int day = _ann.Ask("GetSignInfo").Number("day");
            Refuse("SignUp", $"day={day + 1}");
            Assert.Equal(1, _ann.Ask("SignUp", $"day={day}").Number("status"));
            Refuse("SignUp", $"day={day}");
            Assert.Equal(1, _ann.Ask("GetSignInfo").Number("status"));
            days.Add(day);
            _ann = _server.Return("Ann", s_day);
        }

        Assert.Equal([1, 2, 1, 2, 3, 4, 5, 6, 7, 1], days);
        Assert.Equal((1800, 120, 10), Purse());
    }

    [Fact]
    public void A_newcomers_days_pay_once_each_and_a_missed_one_costs_a_little()
    {
        _ann = _server.Return("Ann", 2 * s_day);
        JsonNode run = _ann.Ask("GetLoginRewardInfo");
        Assert.Equal((3, 7), (run.Number("curDay"), run.Items("rewards").Length));
        Assert.Equal([1, 0, 0, 0, 0, 0, 0], run.Items("rewards").Select(day => day.Number("status")));
        foreach ((int day, int coin) in ((int, int)[])[(3, 1200), (2, 1350)])
        {
            Assert.Equal(coin, _ann.Ask("ReceiveLoginReward", $"id={day}").Number("coin"));
            Refuse("ReceiveLoginReward", $"id={day}");
        }

        Refuse("ReceiveLoginReward", "id=4");
        _ann = _server.Return("Ann", 4 * s_day);
        _server.Execute($"UPDATE accounts SET coin = 49");
        Refuse("ReceiveLoginReward", "id=6");
        Assert.Equal(160, _ann.Ask("ReceiveLoginReward", "id=7").Number("cash"));

        // The eighth day brings nothing new, but what was missed can be had for another week.
        _ann = _server.Return("Ann", s_day);
        Assert.Equal(0, _ann.Ask("GameMainInfo").Number("_loginRed"));
        Assert.NotEmpty(_ann.Ask("GetLoginRewardInfo").Items("rewards"));
        _server.Execute($"UPDATE accounts SET coin = 50");
        Assert.Equal(200, _ann.Ask("ReceiveLoginReward", "id=6").Number("coin"));
        _ann = _server.Return("Ann", 7 * s_day);
        Assert.Empty(_ann.Ask("GetLoginRewardInfo").Items("rewards"));
        Refuse("ReceiveLoginReward", "id=5");
    }

    /// <summary>The game's midnight is three hours after the clock's start.</summary>
    [Theory]
    [InlineData(30, 1, 1)]
    [InlineData(150, 1, 2)]
    public void Who_comes_late_in_the_evening_has_his_first_day_until_the_next_midnight(
        int minutesLeft, int dayAtOnce, int dayAfterMidnight)
    {
        _server.Clock.Advance(TimeSpan.FromMinutes(180 - minutesLeft));
        Peer bob = _server.Join("Bob");
        Assert.Equal(dayAtOnce, bob.Ask("GetLoginRewardInfo").Number("curDay"));
        _server.Clock.Advance(TimeSpan.FromMinutes(minutesLeft + 1));
        Assert.Equal(dayAfterMidnight, bob.Ask("GetLoginRewardInfo").Number("curDay"));
    }

    [Fact]
    public void What_was_free_when_the_window_opened_is_free_after_midnight()
    {
        _ann = _server.Return("Ann", s_day);
        _ann.Ask("GetLoginRewardInfo");
        _server.Clock.Advance(s_day);
        Assert.Equal(1200, _ann.Ask("ReceiveLoginReward", "id=2").Number("coin"));
    }

    [Fact]
    public void Only_the_time_in_the_game_counts_and_every_day_begins_anew()
    {
        for (int day = 0; day < 2; day++)
        {
            Assert.Equal((2, 600), State());
            Refuse("getLimitLoginRewards");
            _server.Clock.Advance(TimeSpan.FromMinutes(6));
            _ann.HangUp();
            _server.Clock.Advance(TimeSpan.FromMinutes(60));
            _ann = _server.Connect();
            _ann.LogIn("Ann");
            Assert.Equal((2, 240), State());
            _server.Clock.Advance(TimeSpan.FromMinutes(4));
            Assert.Equal((1, 0), State());
            Assert.Equal(1050 + (50 * day), _ann.Ask("getLimitLoginRewards").Number("coin"));
            Refuse("getLimitLoginRewards");
            Assert.Equal(0, State().Result);
            _ann = _server.Return("Ann", s_day);
        }

        (int Result, int Remain) State()
        {
            JsonNode info = _ann.Ask("getLimitLoginRewardsInfo");
            return (info.Number("result"), info.Number("remain"));
        }
    }

    /// <summary>He stays over midnight, or leaves before it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_time_in_the_game_that_was_not_cashed_before_midnight_is_paid_by_mail_once(bool stays)
    {
        _server.Clock.Advance(TimeSpan.FromMinutes(20));
        _ann = stays ? _ann : _server.Return("Ann", TimeSpan.Zero);
        _server.Clock.SetUtcNow(DateTimeOffset.FromUnixTimeSeconds(_server.Peek(world => world.Today.End + 60)));
        Refuse("getLimitLoginRewards");
        _ann = _server.Return("Ann", TimeSpan.Zero);
        _ann.Ask("GameMainInfo");
        Assert.Equal(["coin:50"], _server.Peek(world => world.Database.All(
            $"SELECT rewards FROM mails WHERE title = 'You forgot this'", row => row.GetString(0))));
    }

    [Fact]
    public void A_clock_that_is_put_right_while_somebody_plays_makes_no_years_of_his_minutes()
    {
        _server.Clock.Advance(TimeSpan.FromMinutes(6));
        _server.Clock.PutAhead(10 * 365 * s_day);
        Assert.Equal(240, _ann.Ask("getLimitLoginRewardsInfo").Number("remain"));
        _ann.LogIn("Ann");
        _server.Clock.PutAhead(-10 * 365 * s_day);
        _ann.LogIn("Ann");
        Assert.Equal(0, _server.Peek(world => world.Database.Number($"SELECT count(*) FROM mails WHERE title = 'You forgot this'")));
    }

    [Fact]
    public void A_puzzle_gives_each_piece_once_a_day_apart_and_then_lends_the_look_that_it_shows()
    {
        _server.Execute($"UPDATE accounts SET exp = 100");

        // Whoever is only on trial will be gone when the picture is whole.
        _server.Execute($"UPDATE characters SET until = {uint.MaxValue}");
        Assert.Equal(0, _ann.Ask("GetLuckDrawInfo").Number("look"));
        _server.Execute($"UPDATE characters SET until = 0");
        int shown = _ann.Ask("GetLuckDrawInfo").Number("look");
        for (int day = 1; day <= 9; day++)
        {
            Assert.Equal(1, _ann.Ask("GameMainInfo").Number("luck_red_point"));
            JsonNode first = _ann.Ask("PumpLuckDraw");
            (int, int, int) purse = Purse();
            Assert.Equal(day, first.Items("piece_list").Count(piece => piece.Number("status") == 1));
            Assert.Equal(first.ToJsonString(), _ann.Ask("PumpLuckDraw").ToJsonString());
            Assert.Equal(purse, Purse());
            Assert.Equal(0, _ann.Ask("GameMainInfo").Number("luck_red_point"));
            Assert.Equal(day == 9 ? 1 : 0, _server.Peek(
                world => world.Database.Number($"SELECT count(*) FROM skins WHERE id = {shown} AND until > {world.Now}")));
            _ann = _server.Return("Ann", s_day);
        }

        JsonNode next = _ann.Ask("GetLuckDrawInfo");
        Assert.NotEqual(shown, next.Number("look"));
        Assert.DoesNotContain(next.Items("piece_list"), piece => piece.Number("status") == 1);

        // The clock was a day ahead, and is put right.
        _ann.Ask("PumpLuckDraw");
        _server.Clock.AdjustTime(_server.Clock.GetUtcNow() - s_day);
        _ann = _server.Return("Ann", TimeSpan.Zero);
        Assert.All(_ann.Ask("PumpLuckDraw").Items("piece_list"), piece => Assert.Equal(1, piece.Number("status")));
    }

    [Fact]
    public void A_feat_pays_each_grade_once_and_only_matches_between_people_bring_a_title()
    {
        PlayMatches(mode: 10);
        JsonNode[] Grades() => _ann.Ask("GetAchievementInfo").Items("achievement_list");
        Assert.Equal(1, _ann.Ask("GameMainInfo").Number("ach_red_point"));
        Assert.Equal([1, 1, 0], Grades().Where(grade => grade.Number("id") / 10 == 3).Select(grade => grade.Number("complete")));
        Assert.Equal(1200, _ann.Ask("SubmitAchievement", "id=31").Number("coin"));
        Refuse("SubmitAchievement", "id=31");
        Refuse("SubmitAchievement", "id=33");
        Refuse("ChangeAchieveTitle", "title_id=1");
        PlayMatches(mode: 3);
        _ann.Ask("SubmitAchievement", "id=33");
        _ann.Ask("ChangeAchieveTitle", "title_id=1");
        Refuse("ChangeAchieveTitle", "title_id=2");
        JsonNode card = _server.Join("Bob").Ask("GetUserAccountInfo", $"fuid={_ann.Uid}");
        Assert.Equal((1, 3), (card.Number("gtitle"), card.Items("feats")[0].Number("level")));
        _ann.Ask("ChangeAchieveTitle", "title_id=0");
        Assert.Equal(0, _ann.Ask("GetAchievementInfo").Number("gtitle"));
    }

    [Fact]
    public void A_gift_code_works_once_for_each_account_however_it_is_written()
    {
        Refuse("UseGift", "code=nonsense");
        Assert.Equal(5, _ann.Ask("UseGift", "code=%20streetcourt").Items("rewards")[0].Number("key"));
        Refuse("UseGift", "code=STREETCOURT");
        Assert.NotEmpty(_server.Join("Bob").Ask("UseGift", "code=StreetCourt").Items("rewards"));
    }

    private void PlayMatches(int mode)
    {
        for (int match = 0; match < 2; match++)
        {
            _server.Execute($"""
                INSERT INTO matches (uid, begun, ended, mode, report, character, points) VALUES ({_ann.Uid}, 1, 1, {mode}, '', 2, 500)
                """);
        }
    }

    private (int Coin, int Cash, int Fragments) Purse() => _server.Peek(world => (
        world.Accounts.Get(_ann.Uid).Coin, world.Accounts.Get(_ann.Uid).Cash,
        world.Bank.Count(_ann.Uid, 450)));

    private void Refuse(string function, string query = "")
    {
        (int, int, int) before = Purse();
        Assert.NotEqual(0, _ann.Try(function, query).Number("err"));
        Assert.Equal(before, Purse());
    }
}
