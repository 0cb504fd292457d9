/// <content>The quests of the day.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Quests_that_todays_matches_have_done_pay_once_and_open_the_days_box()
    {
        _player.Click("MoveUI/DailyMissionBtn");
        _player.See("Quests/Quest2");
        Assert.Null(Player.Seen("Quest0/Claim"));
        SeeWords("+10 for the boxes");
        _player.Click("Frame/Back");

        long now = _game.Server.Peek(world => world.Now);
        for (int match = 0; match < 3; match++)
        {
            _game.Server.Execute($"""
                INSERT INTO matches (uid, begun, ended, report, won, points, threes, rebounds, blocks, assists, steals)
                VALUES ({Uid}, {now}, {now}, '', 1, 9, 9, 9, 9, 9, 9)
                """);
        }

        _player.Click("first/Replays");
        _player.Click("Frame/Back");
        _player.See("DailyMissionBtn/Mark");
        _player.Click("MoveUI/DailyMissionBtn");
        for (int quest = 0; quest < 3; quest++)
        {
            // The second press comes before the answer to the first.
            QuestTile tile = _player.See($"Quest{quest}/Claim").Parent!.Get<QuestTile>()!;
            tile.Claim();
            tile.Claim();
            _player.Click("Window/Ok");
            _player.See($"Quest{quest}/Taken");
            _game.Settle();
            Assert.Equal(1100 + (100 * quest), User.coin);
        }

        _player.Click("Box0/Claim");
        _player.Click("Window/Ok");
        _player.See("Box0/Taken");
        _game.Settle();
        Assert.Equal(1400, User.coin);
        SeeWords("30/150");
        _player.Click("Frame/Back");
        _player.See("MoveUI/DailyMissionBtn");
        Assert.Null(Player.Seen("DailyMissionBtn/Mark"));
    }

    [Fact]
    public void Midnight_brings_the_next_piece_to_who_looks_at_the_puzzle()
    {
        KoPOPWINMgr.ShowPOPWin(new PuzzleDrawContext());
        _player.Click("PuzzleDraw/Window/Body/Side/Draw");
        _player.Click("Middle/Window/Ok");
        _player.See("Side/Tomorrow");
        PassMidnight();
        _player.See("PuzzleDraw/Window/Body/Side/Draw");
    }

    [Fact]
    public void A_feat_is_taken_on_the_second_tab_and_its_title_worn_on_the_card()
    {
        for (int match = 0; match < 2; match++)
        {
            _game.Server.Execute($"""
                INSERT INTO matches (uid, begun, ended, mode, report, points) VALUES ({Uid}, 0, 1, 3, '', 500)
                """);
        }

        _player.Click("first/Replays");
        _player.Click("Frame/Back");
        _player.See("DailyMissionBtn/Mark");
        _player.Click("MoveUI/DailyMissionBtn");
        _player.See("Tabs/Feats/Mark");
        _player.Click("Tabs/Feats");
        for (int grade = 0; grade < 3; grade++)
        {
            _player.Click("Feats/List/Cells/Cell2/Claim");
            _player.Click("Won/Board/Ok");
            _game.Settle();
        }

        Assert.Equal((1800, 140), (User.coin, User.cash));
        _player.WaitFor(() => Player.Seen("Tabs/Feats/Mark") is null, "the mark to go");
        _player.Click("Frame/Back");
        KoPOPWINMgr.ShowPOPWin(new GameTitleWinContext());
        _player.Click("GameTitleWin/Window/Cells/Cell0/Wear");
        _player.See("Cells/Cell0/Worn");
        Assert.Equal(1, User.gTitle);
    }

    [Fact]
    public void The_third_tab_tells_what_the_next_levels_give_and_open()
    {
        _player.Click("MoveUI/DailyMissionBtn");
        _player.Click("Tabs/Levels");
        SeeWords("0 / 100");
        SeeWords("The daily puzzle");
        _player.Click("Frame/Back");

        Give("exp:3000");
        _player.Click("MoveUI/DailyMissionBtn");
        _player.Click("Tabs/Levels");
        SeeWords("3,000 / 3,600");
        Assert.Contains("LV 9", Player.Words);
        Assert.DoesNotContain("LV 2", Player.Words);
    }
}
