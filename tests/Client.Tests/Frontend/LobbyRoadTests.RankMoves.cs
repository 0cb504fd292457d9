using BackEnd;
using Sideline;

/// <content>What a ranked match makes of the player's place on the ladder, between its result and the ladder.</content>
public sealed partial class LobbyRoadTests
{
    /// <summary>The back end's own rules say where each match leads.</summary>
    [Fact]
    public void Every_move_on_the_ladder_ends_where_the_match_has_led_him()
    {
        (Standing Before, bool IsWon, string Name, string Row, string Words)[] moves =
        [
            (new(21), true, "Bronze 3", "1 of 3", ""),
            (new(19, 2), false, "Bronze 1", "1 of 3", ""),
            (new(18, 1), false, "Silver 4", "0 of 3", "You have no star left. Another loss takes you down a stage."),
            (new(14, 0, "", Streak: 2), true, "Gold 4", "2 of 4", "Your win streak brings another star!"),
            (new(18), false, "Bronze 1", "2 of 3", "You have fallen to Bronze 1."),
            (new(6, 4), true, "Diamond 5", "___",
                "You have reached the series. Your next matches decide whether you rise. Good luck!"),
            (new(18, 3), false, "Silver 4", "l__", ""),
            (new(18, 3, "0"), true, "Silver 4", "lw_", ""),
            (new(18, 3, "01"), true, "Silver 3", "1 of 3", "Well played! You have risen to Silver 3."),
            (new(15, 3, "1"), true, "Gold 4", "1 of 4", "Well played! You have risen to Gold 4."),
            (new(18, 3, "10"), false, "Silver 4", "2 of 3", "The series is lost. Win a star to play another."),
            (new(2, 5, "1"), true, "Legend", "X1", "Well played! You have risen to Legend."),
            (new(1, 11), true, "Legend", "X12", ""),
            (new(1), false, "Diamond 1", "4 of 5", "You have fallen to Diamond 1."),
        ];
        foreach ((Standing before, bool isWon, string name, string row, string words) in moves)
        {
            RankMove move = new(Place(before), Place(before.After(isWon)), isWon);
            foreach (bool isHurried in (bool[])[false, true])
            {
                KoPOPWINMgr.ShowPOPWin(new GameResultRankMoveContext(move));
                _player.See("News/Rank");
                if (isHurried)
                {
                    _player.Press(Key.Enter);
                }

                _player.See("News/Words");
                Assert.Equal((name, row, words), (Read("Rank/Body/Name"), Row(), Read("News/Words")));
                _player.Press(Key.Escape);
                _player.WaitFor(() => Player.Seen("GameResultRankMove") is null, "the end of the news");
            }
        }

        Assert.InRange(DivisionDataManager.instance.divisionList.Max(division => division.star), 1, Places());

        static int Places() => KoPOPWINMgr.getKoWINUIBehaviourByPath(GameResultRankMoveContext.Example.LoadPath)!
            .Get<GameResultRankMove>()!.Rank.starAnimator.Length;

        static GameRankUser Place(Standing standing) => new()
        {
            stage = standing.Stage,
            star = standing.Star,
            upgrade_status = standing.IsInSeries ? 1 : 0,
            upgrade_list = string.Join<char>(',', standing.Series),
        };

        string Row()
        {
            GameResultRankMove news = Player.Seen("GameResultRankMove")!.Get<GameResultRankMove>()!;
            return news.Top.Object.ActiveInScene ? news.Count.Text
                : news.Series.ActiveInScene ? string.Concat(news.Series.GetAllInChildren<DrawingView>().Select(Sign))
                : $"{news.Rank.starAnimator.Count(star => star.Find("Lit")!.ActiveInScene)} of "
                    + news.Rank.starAnimator.Count(star => star.Object.ActiveInScene);
        }

        static char Sign(DrawingView match) => ((string[])["win", "lose"]).FirstOrDefault(
            each => match.Drawing == AssetBundleLoader.LoadSprite($"assets/zanralobby/res2/images/gamerankstar/ball_{each}.png"),
            "_")[0];
    }

    /// <summary>
    /// Two matches in one run: the first leads into a series, and at the end of the second he is away. The ladder is silent
    /// about what he has seen.
    /// </summary>
    [Theory]
    [InlineData("Alone", "Exits/Exit")]
    [InlineData("Alone", "Exits/Again")]
    [InlineData("Party", "Exits/Exit")]
    public void From_the_result_of_a_ranked_match_he_sees_his_place_move_once(string way, string exit)
    {
        Peer[] others = _game.Server.Join(5);
        _game.OpenLadder();
        _game.Server.Execute($"UPDATE accounts SET rank_stage = 18");
        PlayRanked(Uid, "WW");
        _player.Click("rankgameBtn");
        SeeWords("Well played! You have risen to Silver 4.");
        _player.Click("Window/Ok");
        _player.Click(way);
        if (way == "Party")
        {
            Invite(0, others[0], reply: 1);
            _player.See("Seat1/Info");
        }

        bool isParty = way == "Party";
        foreach ((bool isAway, string words) in ((bool, string)[])
        [
            (false, "You have reached the series. Your next matches decide whether you rise. Good luck!"),
            (true, "You were away too long, so the match counts as lost."),
        ])
        {
            if (isParty)
            {
                _player.Click("TeamReady/Start");
            }

            FinishRanked(isParty ? others[1..] : others, others, isAway);
            _player.Click("Scores/Next");
            _player.See("Progress/Earned");
            _player.Click(exit);
            _player.See("News/Words");
            Assert.Equal((words, "Silver 4"), (Read("News/Words"), Read("Rank/Body/Name")));
            _player.WaitFor(() => Player.Seen("GameResultRankMove") is null, "the end of the news");
            if (!isParty && exit == "Exits/Exit")
            {
                _player.Click("Alone");
            }
        }

        if (isParty)
        {
            _player.Click("Frame/Back");
        }
        else
        {
            _player.WaitFor(() => CommonData.IsMathching);
        }

        _player.See("More/Rules");
        SeeWords("PROMOTION SERIES");
        _game.Settle();
        _game.Game.Play(0.5);
        Assert.Null(Player.Seen("RankPopWin"));
        Assert.Empty(_game.Game.Problems);
    }

    [Fact]
    public void Who_follows_a_friend_from_the_result_of_a_ranked_match_sees_his_place_move()
    {
        Peer[] others = _game.Server.Join(5);
        _game.OpenLadder();
        _game.Server.Execute($"UPDATE accounts SET rank_stage = 18");
        _player.Click("rankgameBtn");
        _player.Click("Window/Ok");
        _player.Click("Alone");
        FinishRanked(others, others, isAway: false);
        _player.Click("Scores/Next");
        _player.See("Progress/Earned");
        _game.Server.Join("Zed").Tell("MatchInviteFriend", $"fuid={Uid}&mode=2");
        _player.Click("InvitePanel/Board/Buttons/Agree");
        _player.See("News/Words");
        SeeWords("Waiting for the leader to start...");
    }

    /// <summary>The ladder opens again with what it knew before the party's match, until the back end has answered.</summary>
    [Fact]
    public void Who_has_won_his_first_star_in_a_party_is_not_told_at_the_ladder_that_he_has_none()
    {
        _game.OpenLadder();
        _game.Server.Execute($"UPDATE accounts SET rank_stage = 18");
        _player.Click("rankgameBtn");
        SeeWords("Well played! You have risen to Silver 4.");
        _player.Click("Window/Ok");
        _player.Click("Party");
        _player.See("Seat1");
        PlayRanked(Uid, "W");
        UsersDataManager.HasSeen(new() { stage = 18, star = 1 });

        _player.Click("Frame/Back");
        _player.See("More/Rules");
        _game.Settle();
        _game.Game.Play(0.5);

        Assert.Null(Player.Seen("RankPopWin"));
    }

    /// <summary>Finds, picks and ends a ranked match, for which the user queues already. His side wins unless he is away.</summary>
    private void FinishRanked(Peer[] queuing, Peer[] others, bool isAway)
    {
        _player.WaitFor(() => CommonData.IsMathching);
        Array.ForEach(queuing, other => other.Tell("StartMatching", "type=6"));
        int index = others.Select(other => other.Await(PushKey.Matching).Number("rindex")).Distinct().Single();
        string room = $"rindex={index}";
        Array.ForEach(others, other => other.Tell("SixMatchingReady", room));
        _player.Click("Accept");
        _player.Click("MatchReady/Lock");
        _game.Settle();
        Array.ForEach(others, other => other.Tell("RankGameReady", room));
        _player.WaitFor(() => Zanra.GameManager.Instance != null, "the match");
        _game.Server.WritePuppetResult(isAway ? Uid : -1);
        _game.Server.KillPuppet();
        foreach (Peer other in others)
        {
            other.Await(PushKey.MatchGone);
            other.Ask("GameEndSetTeamMember");
            if (queuing.Contains(other))
            {
                other.Tell("ResetMatchStatus", "status=1");
            }
            else
            {
                other.Tell("GetRankGameTeamInfo");
            }

            other.Drain();
        }
    }
}
