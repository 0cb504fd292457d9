using BackEnd;

/// <content>The rankings of the season.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Somebody_in_the_rankings_is_invited_and_the_way_back_leads_through_them()
    {
        Peer bob = _game.Server.Join("Bob");
        long now = _game.Server.Peek(world => world.Now);
        foreach ((int uid, int character) in ((int, int)[])[(Uid, 2), (bob.Uid, 14), (bob.Uid, 14)])
        {
            _game.Server.Execute($"""
                INSERT INTO matches (uid, mode, begun, ended, report, character, won, mvp)
                VALUES ({uid}, 3, {now}, {now}, '', {character}, 1, 1)
                """);
        }

        _player.Click("MoveUI/RankBtn");
        _player.See("Cells/Cell1");
        Assert.Equal(["Bob", "Ann"], Names());
        _player.Click("Positions/C");
        _game.Settle();
        Assert.Equal(["Bob"], Names());
        _player.See("Nobody/Hint");
        _player.Click("Positions/SG");
        _game.Settle();
        Assert.Null(Player.Seen("Nobody/Hint"));
        _player.Click("Positions/C");
        _player.Click("Tabs/Wins");
        _player.Click("Cells/Cell0");
        _player.Click("Card/Profile");
        _player.Click("MyUserInfoPanel/Window/Tools/Close");
        _player.Click("Card/Invite");
        bob.Await(PushKey.FriendInvitePop);
        _player.See("TeamReady/Start");
        _player.Click("Frame/Back");
        _player.See("RankPanel/Tabs");
        _player.Click("Frame/Back");
        _player.See("Hero/Title");
    }

    /// <summary>The list may be a minute old, and his own count is not.</summary>
    [Fact]
    public void Who_has_just_won_reads_one_count_in_both_his_lines()
    {
        for (int visit = 0; visit < 2; visit++)
        {
            long now = _game.Server.Peek(world => world.Now);
            _game.Server.Execute($"""
                INSERT INTO matches (uid, mode, begun, ended, report, character, won, mvp)
                VALUES ({Uid}, 3, {now}, {now}, '', 2, 1, 1)
                """);
            KoPOPWINMgr.ShowPOPWin(new WinRankContext());
            WinRank window = _player.See("WinRankPanel").Get<WinRank>()!;
            _player.WaitFor(() => window.myWinNum.Text != "0", "his count");
            Assert.Equal("1", window.myWinNum.Text);
            KoPOPWINMgr.HideAllWin();
        }
    }

    private IEnumerable<string> Names() => _player.See("RankPanel/List").GetAllInChildren<RankPanelSlot>()
        .Select(line => line.Person.Name.Text);
}
