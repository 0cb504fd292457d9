using BackEnd;
using Sideline;

/// <content>The contest of each position, from a duel to what its medals buy.</content>
public sealed partial class LobbyRoadTests
{
    [Fact]
    public void Who_wins_a_duel_sees_his_place_and_spends_his_medals()
    {
        Peer bob = _game.Server.Join("Bob");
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
        SeeWords("Point guard: place 1   First win today   +5");
        _player.Click("Exits/Again");
        bob.Tell("ResetMatchStatus", "status=1");
        _player.WaitFor(() => bob.Ask("GetStrongestPosInfo").Items("queue_list")
            .Single(queue => queue.Number("type") == 14).Number("num") == 1, "the same queue");
        _player.Click("MatchModePanel/Cancel");

        _player.Click("Rooms/Contest");
        _player.Click("Positions/PG");
        SeeWords("1 of 1 won");
        _player.Click("Tabs/Record");
        SeeWords("4 : 2   5");
        Give($"item:{Reward.DuelMedal}:50");
        _player.Click("Tabs/Wares");
        SeeWords("55");
        _player.Click("Cell0/Buy");
        _player.Click("Buttons/Ok");
        _game.Settle();
        Assert.InRange(UsersDataManager.instance.CountInBag(Reward.DuelMedal), 1, 54);
        Assert.Empty(_game.Game.Problems);
    }
}
