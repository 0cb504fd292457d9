using System.Diagnostics;
using System.Text.Json.Nodes;
using BackEnd;

/// <summary>From the queue to the pay, with the real back end, a real match server and another real game.</summary>
public sealed class WholeRoadTests
{
    private static readonly string s_game = typeof(GameProcess).Assembly.Location;

    [LongTheory]
    [InlineData("Captain", 2)]
    public void Two_who_meet_in_a_queue_play_see_the_same_result_and_are_paid_once(string poster, int queue)
    {
        using TestServer server = new(options => options with { Game = ["dotnet", s_game], MatchSeconds = 15 });
        Peer[] accounts = [server.Join("Ann"), server.Join("Bob")];
        accounts[0].Dispose();
        using OnlineGame game = new(server);
        Player ann = Player.LoggingIn(game.Game, "Ann");
        ann.Click("BattleBtn");
        ann.Click($"Queues/{poster}");
        ann.WaitFor(() => CommonData.IsMathching);
        string room = $"type={queue}&{QueueKind.Of(queue).IndexKey}=1";
        accounts[1].Tell("StartMatching", room);
        accounts[1].Tell("MatchingReady", room);
        ann.Click("Accept");
        ann.Click("MatchReady/Lock");
        game.Settle();
        accounts[1].Tell("GameReady", room);
        JsonNode push = accounts[1].Await(PushKey.CreateGameRoomSuccess);

        string ticket = Path.Combine(server.Folder, "bob.json");
        File.WriteAllText(ticket, TicketOf(push, accounts[1].Uid).Write());
        using Process bob = Process.Start("dotnet", [s_game, "--join", ticket, "--headless", "600"]);
        try
        {
            for (int second = 0; Player.Seen("Scores/Next") is null; second++)
            {
                Assert.True(second < 600, "The match never ended.");
                game.Game.PlayByWallClock(1);
                accounts[1].Tell("InitConnect");
                if (Zanra.GameManager.Instance is { IsPlayhighlightRunning: true })
                {
                    ann.Press(Sideline.Key.Enter);
                }
            }
        }
        finally
        {
            bob.Kill();
        }

        game.Engine.KeepsToWallClock = true;
        ann.Click("Scores/Next");
        ann.See("Progress/Earned");
        game.Settle();
        KoGameResultDataLoader seen = Assert.IsType<KoGameResultDataLoader>(Ko_GameResult.instance?.ResultDataLoader);
        JsonNode told = accounts[1].Ask("GetBattleResult", $"guid={push.Words("guid")}");
        Assert.Equal(
            (told.Number("team0_score"), told.Number("team1_score")),
            ((int)ZanraLobby2Game.Instance.homeScore, (int)ZanraLobby2Game.Instance.awayScore));
        Assert.Equal(
            seen.GetGameResult() ? [100, 60] : [60, 100],
            server.Peek(world => Array.ConvertAll(accounts, peer => world.Accounts.Get(peer.Uid).Exp)));

        ann.Click("Exits/Again");
        ann.WaitFor(() => server.Peek(world => world.Players.Find(accounts[0].Uid)?.Ticket?.Kind.Type) == queue);
        Assert.Empty(game.Game.Problems);
    }

    private static RoomFile TicketOf(JsonNode push, int uid) => new()
    {
        Mode = push.Number("game_mode"),
        Court = push.Number("stage"),
        Address = push.Words("in_game_ip"),
        Port = push.Number("in_game_port"),
        NetworkKey = push.Words("guid"),
        Players = [.. push.Items("player_list").Select(entry => new RoomFile.Player
        {
            Uid = entry.Number("ai") == 1 ? 0 : entry.Number("uid"),
            Name = "",
            Team = entry.Number("team"),
            Character = entry.Number("playerid"),
        })],
        Seats = [new(uid, push.Words("room_key"))],
    };
}
