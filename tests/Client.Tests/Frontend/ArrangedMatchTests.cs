using System.Text.Json.Nodes;
using BackEnd;
using Sideline;
using static ZanraLobby2Game;

/// <summary>Between the lobby and a match's server, for which a puppet stands.</summary>
public sealed class ArrangedMatchTests : IDisposable
{
    private readonly TestServer _server = new(PuppetGame.Into);

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_logs_in_during_his_match_goes_back_to_it_and_leaves_when_its_server_is_gone(bool hasResult)
    {
        Peer[] captains = [_server.Join("Ann"), _server.Join("Bob")];
        foreach (string step in (string[])["StartMatching", "MatchingReady", "GameReady"])
        {
            foreach (Peer captain in captains)
            {
                captain.Tell(step, "type=2&tindex=1");
                captain.Ask("CheckIfTimeOut");
            }
        }

        JsonNode ticket = captains[0].Await(PushKey.CreateGameRoomSuccess);
        captains[0].Dispose();
        using OnlineGame game = new(_server);
        Player player = Player.LoggingIn(game.Game, "Ann");
        player.WaitFor(() => Zanra.GameManager.Instance != null);
        Assert.Equal(
            (GameMode.MULTI_3ON3_AI4, ticket.Words("guid"), ticket.Words("room_key"), PuppetGame.Port),
            (ZanraLobby2Game.Instance.gameMode, ZanraLobby2Game.Instance.networkKey, PublicMatchData.My_Match_Room_Key,
                Preferences.Current.Get("NewGameServerPort", 0)));

        if (hasResult)
        {
            _server.WritePuppetResult();
        }

        _server.KillPuppet();
        if (hasResult)
        {
            player.Click("Scores/Next");
            player.Click("GameResultLevelUpPanel/Window/Ok");
            player.Click("Exits/Exit");
        }
        else
        {
            player.WaitFor(() => Player.Words.Contains("The match's server has stopped. The match does not count."));
            player.Click("Buttons/OnlyOk");
        }

        player.Click("BattleBtn");
        player.Click("Queues/One");
        player.See("MatchModePanel/Body");
        Assert.Equal(
            _server.Peek(world => world.Accounts.Get(captains[0].Uid).Coin),
            UsersDataManager.instance.playUserData.coin);
    }
}
