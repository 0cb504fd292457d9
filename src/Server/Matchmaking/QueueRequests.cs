namespace BackEnd;

/// <summary>The match channel from entering a queue to the end of the ready check.</summary>
public static class QueueRequests
{
    private const int AgainstComputer = 3;
    private const int Aside = 4;

    [Request(NeedsName = true)]
    public static void StartMatching(Call call)
    {
        (Player player, QueueKind kind) = (call.Player, QueueKind.Of(call.Number("type")));
        if (player.Room is { IsConfirmed: false })
        {
            // His request and the match that was found for him have crossed.
            return;
        }

        if (player is { Party: null, Ticket: { } ticket } && ticket.Kind == kind)
        {
            call.World.Queues.TellOutlook(ticket);
            return;
        }

        call.World.Queues.CheckAdmission(kind, [player]);
        call.World.Players.Free(player);
        if (call.World.Queues.AreWelcome([player]))
        {
            call.World.Queues.Enter(new Ticket(kind, [player], isParty: false));
        }
    }

    /// <summary>
    /// How many wait in each of the queues that are played for fun, by the client's number for it, and how many there are
    /// on the server at all.
    /// </summary>
    [Request]
    public static object GetStrongestPosInfo(Call call) => new
    {
        queue_list = QueueKind.ForFun.Select(type => new { type, num = call.World.Queues.Waiting(type) }),
        online = call.World.Players.All.Count,
    };

    [Request]
    public static void CancelMatching(Call call)
    {
        Player player = call.Player;
        bool isTold = player.Ticket is not null || player.Room is { IsConfirmed: false };
        call.World.Queues.Leave(player);
        if (!isTold)
        {
            player.Push(player.Party is null ? PushKey.CancelMatch : PushKey.TeamCancel);
        }
    }

    /// <summary>
    /// A confirmation counts only for the room that it names: it may be a late one for an earlier room.
    /// </summary>
    [Request]
    [Request("SixMatchingReady")]
    public static void MatchingReady(Call call)
    {
        if (call.Player.Room is { } room && call.FindNumber(room.Kind.IndexKey) == room.Index)
        {
            room.Confirm(call.Player);
        }
    }

    /// <summary>If another has declined first, the player is back in the queue by now, and leaves that.</summary>
    [Request]
    public static void CancelReady(Call call)
    {
        if (call.Player.Room is not { IsConfirmed: true })
        {
            call.World.Queues.Leave(call.Player);
        }
    }

    /// <summary>
    /// The caller's line was lost while he played or watched a match. He is told if it is over, since he would go on knocking at
    /// a port that is closed.
    /// </summary>
    [Request]
    public static void AskWhetherGone(Call call)
    {
        MatchServers matches = call.World.MatchServers;
        string guid = call.Text("guid");
        if (!matches.IsRunning(guid))
        {
            call.Player.Push(PushKey.MatchGone, matches.NewsOf(guid));
        }
    }

    /// <summary>
    /// The user is back in the lobby, or goes to play against the computer; or to practise or to watch a replay, for which he
    /// need not leave his party.
    /// </summary>
    [Request]
    public static void ResetMatchStatus(Call call)
    {
        if (call.FindNumber("status") == Aside)
        {
            call.World.Queues.Leave(call.Player);
            call.Player.PlaysAlone = true;
            return;
        }

        call.World.Players.Free(call.Player);
        call.Player.PlaysAlone = call.FindNumber("status") == AgainstComputer;
        if (call.Player.PlaysAlone)
        {
            ResultRequests.Begin(call);
        }
    }
}
