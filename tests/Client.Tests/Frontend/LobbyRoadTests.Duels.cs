using BackEnd;
using Sideline;

/// <content>The contest of each position, from a duel to what its medals buy.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Who_wins_a_duel_sees_his_place_and_spends_his_medals()
    {
        Peer bob = OpenClubs();
        _player.Click("JoyBtn");
        _player.Click("Queues/PG");
        _player.WaitFor(() => CommonData.IsMathching);
        bob.Tell("StartMatching", "type=14");
        string room = $"index={bob.Await(PushKey.Matching).Number("index")}";
        bob.Tell("MatchingReady", room);
        _player.Click("Accept");
        _player.Click("MatchReady/Lock");
        _game.Settle();
        bob.Tell("GameReady", room);
        _player.WaitFor(() => Zanra.GameManager.Instance != null, "the match");
        _game.Server.WritePuppetResult();
        _game.Server.KillPuppet();

        _player.Click("Scores/Next");
        SeeWords("Point guard: place 1   First win today   [:medal] +5");
        _player.Click("Exits/Again");
        bob.Tell("ResetMatchStatus", "status=1");
        _player.WaitFor(() => bob.Ask("GetStrongestPosInfo").Items("queue_list")
            .Single(queue => queue.Number("type") == 14).Number("num") == 1, "the same queue");
        _player.Click("Body/Cancel");

        _player.Click("Rooms/Contest");
        _player.Click("Positions/PG");
        SeeWords("1 of 1 won");
        _player.Click("Tabs/Record");
        SeeWords("4 : 2   [:medal] 5");
        Give($"item:{Reward.DuelMedal}:50");
        _player.Click("Tabs/Wares");
        SeeWords("[:medal] 55");
        _player.Click("Cell0/Buy");
        _player.Click("Buttons/Ok");
        _game.Settle();
        Assert.InRange(UsersDataManager.instance.CountInBag(Reward.DuelMedal), 1, 54);
        Assert.Empty(_game.Game.Problems);
    }

    [Fact]
    public void A_season_match_against_another_accounts_three_moves_the_level_and_leads_back()
    {
        Peer bob = _game.Server.Join("Bob");
        bob.Ask("SetRegularPlayers", "player1=2&player2=14&player3=18");
        _game.Server.Execute($"UPDATE characters SET exp = 2000 WHERE uid = {bob.Uid} AND id = 2");
        _player.Click("GuideBtn");
        _player.Click("GameModeWindow/Season");
        foreach (string rival in (string[])["Bob", "After Hours", "River Market", "Night Shift"])
        {
            SeeWords(rival);
            _player.Click("Body/Other");
        }

        SeeWords("Bob");
        Play();
        Assert.Equal([2u, 14u, 18u], ZanraLobby2Game.Instance.characters.Skip(3).Select(player => player.characterid));
        Assert.Equal(
            [_game.Server.Peek(_ => Economy.CharacterLevel(2000)), 1, 1],
            ZanraLobby2Game.Instance.characters.Skip(3).Select(player => (int)player.level));

        // On the season's first level they play the easy game.
        Assert.All(
            Zanra.Character.GetAllByTeam(1),
            rival => Assert.Equal(1, rival.Get<Zanra.DeepLearningAIController>()!.Hardness));
        End(own: 3, other: 1);
        _player.Click("Scores/Next");
        _player.Click("GameResultLevelUpPanel/Window/Ok");
        Assert.Equal("Season: up to level 2", Read("Progress/Contest"));
        _player.Click("Exits/Exit");
        _player.See("RegularSeason/Body/Start");
        Assert.Equal(["RegularSeason"], Screens());
        Assert.Contains("You: level 2, best 2", Read("Versus/Words"));
        Assert.Equal(0, PublicGameData.RegularEnemyId);

        // Who gives up has lost, and is asked for that.
        Play();
        _player.WaitFor(() => Zanra.GameManager.Instance is { isDuringGame: true }, "the first attack");
        _player.Press(Key.O);
        _player.Click("Buttons/GiveUp");
        Assert.Equal("LOSE A LEVEL?", _player.See("Buttons/GiveUp").Get<Button>()?.Text);
        _player.Click("Buttons/GiveUp");
        _player.See("RegularSeason/Body/Start");
        Assert.Contains("You: level 1, best 2", Read("Versus/Words"));
        _player.Click("Frame/Back");
        _player.See("GameModeWindow/Season");
        Assert.Empty(_game.Game.Problems);
    }
}
