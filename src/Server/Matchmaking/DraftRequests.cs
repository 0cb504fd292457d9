namespace BackEnd;

/// <summary>The match channel in the ready room.</summary>
public static class DraftRequests
{
    private static readonly string[] s_mateKeys = ["player2", "player3"];

    /// <summary>Tells who plays whom. Who has lost his room unawares, with his connection, learns it now.</summary>
    [Request]
    public static void GetPlayerSkills(Call call)
    {
        if (call.Player.Room?.Draft is { } draft)
        {
            draft.Tell(PushKey.GetPlayerSkills, [call.Player]);
            if (call.Player.Room.HasBegun && call.World.MatchServers.Awaiting(call.Player.Uid) is { } match)
            {
                // Where the match is was lost with his connection: he still stands in the ready room.
                call.Player.Push(PushKey.CreateGameRoomSuccess, match.TicketFor(call.Player));
            }
        }
        else if (call.Player is { Room: null, Ticket: null })
        {
            call.Player.Push(PushKey.CancelReady, new { confirmed = 1 });
        }
    }

    [Request]
    [Request("SixSelectPlayer")]
    [Request("RankSelectPlayer")]
    [Request("ThreeSelectPlayer")]
    public static void SelectPlayer(Call call) => NamedDraft(call)?.Pick(call.Player, call.Number("playerid"), []);

    /// <summary>A captain picks his whole team.</summary>
    [Request]
    public static void ThreeSelectMasterPlayer(Call call) => call.Player.Room?.Draft?.Pick(
        call.Player, call.Number("playerid"), s_mateKeys.Select(call.FindNumber).OfType<int>());

    [Request]
    [Request("SixGameReady")]
    [Request("RankGameReady")]
    [Request("ThreeGameReady")]
    public static void GameReady(Call call) => NamedDraft(call)?.Lock(call.Player);

    /// <summary>A request counts only for the room that it names: it may be a late one for an earlier room.</summary>
    private static Draft? NamedDraft(Call call)
        => call.Player.Room is { } room && call.FindNumber(room.Kind.IndexKey) == room.Index ? room.Draft : null;
}
