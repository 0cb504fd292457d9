namespace BackEnd;

/// <summary>The match channel for the seats of a party, and for the start of a custom room's match.</summary>
public static class SeatRequests
{
    private static readonly TimeSpan s_timeToAnswer = TimeSpan.FromSeconds(15);

    /// <summary>Moves to a free seat, or agrees to the swap that its holder has asked for.</summary>
    [Request]
    public static void ChangeTeamPos(Call call)
    {
        (Player mover, Party party, int seat) = (call.Player, IdleParty(call), call.Number("pos"));
        int left = party.SeatOf(mover);
        if (party.Seats.GetValueOrDefault(seat) is not { } holder)
        {
            party.Move(mover, seat);
        }
        else if (party.SwapOf(mover) is { } swap && swap.Asked == mover && swap.Asker == holder)
        {
            party.Swaps.Remove(swap);
            (party.Seats[seat], party.Seats[left]) = (mover, holder);
            Array.ForEach([mover, holder], each => each.Push(PushKey.GetTeamList, new { ifexchange = 1 }));
        }

        party.PushList();
    }

    [Request]
    public static void ExchangeTeamPosApply(Call call)
    {
        (Player asker, Party party) = (call.Player, IdleParty(call));
        if (party.Seats.GetValueOrDefault(call.Number("pos")) is not { } asked || asked == asker)
        {
            asker.Push(PushKey.CancelExchangePos);
        }
        else if ((party.SwapOf(asker) ?? party.SwapOf(asked)) is not null)
        {
            asker.Push(PushKey.GetTeamList, new { on_apply = 1 });
        }
        else
        {
            Swap swap = new(asker, asked);
            party.Swaps.Add(swap);
            swap.Deadline = call.World.After(s_timeToAnswer, () => party.Drop(swap, asked));
            asker.Push(PushKey.GetTeamList, new { apply_success = 1 });
            asked.Push(PushKey.ExchangeApply, new { name = call.Account.Name, pos = party.SeatOf(asker) });
        }
    }

    /// <summary>Refuses a swap, or takes back the wish for one.</summary>
    [Request]
    public static void CancelChangeTeamPos(Call call) => call.Player.Party?.DropSwapOf(call.Player);

    [Request]
    public static void KickOutTeamMember(Call call)
    {
        Party party = IdleParty(call);
        if (party.Computers.Remove(call.Number("pos")))
        {
            party.PushList();
            return;
        }

        if (party.Leader != call.Player)
        {
            throw Refusal.Toast("Only the leader can send somebody out.", "只有队长可以请人离开。");
        }

        if (party.Seats.GetValueOrDefault(call.Number("pos")) is { } member && member != call.Player)
        {
            call.World.Parties.Leave(member, isSentOut: true);
        }
    }

    /// <summary>Has the computer play a character on a free seat of a custom room.</summary>
    [Request]
    public static void AddRoomComputer(Call call)
    {
        (Party party, int seat) = (IdleParty(call), call.Number("pos"));
        if (party.Mode == PartyMode.CustomRoom && seat >= 0 && seat < party.Capacity && !party.Seats.ContainsKey(seat))
        {
            party.Computers[seat] = call.Number("playerid");
        }

        party.PushList();
    }

    /// <summary>The leader says with 1 or 0 whether two opposite people each lead a side of three. All see it at once.</summary>
    [Request]
    public static void SetTeamControl(Call call)
    {
        Party party = IdleParty(call);
        if (party.Leader == call.Player)
        {
            party.WishesTeamControl = call.Number("on") == 1;
        }

        party.PushList();
    }

    /// <summary>
    /// The two sides of a custom room go to the ready room, without a queue or a check. The computer also fills up the
    /// smaller side, and plays one on which nobody sits.
    /// </summary>
    [Request]
    public static void StartRoomMatch(Call call) => StartRoomMatch(call.World, call.Player);

    private static void StartRoomMatch(World world, Player leader)
    {
        Party party = PartyRequests.ReadyToStart(leader);
        Player[][] sides = [.. Enumerable.Range(0, 2).Select(side => party.Side(side).ToArray())];
        if (party.Mode != PartyMode.CustomRoom || party.Seats.Count == 1)
        {
            throw Refusal.Toast("Invite somebody first.", "请先邀请好友。");
        }

        if (!world.Queues.AreWelcome(party.Members)
            || Rematch.IsNeeded(world, party, () => StartRoomMatch(world, leader)))
        {
            return;
        }

        party.Members.ToList().ForEach(party.DropSwapOf);
        int[][] mates = [party.Mates(0), party.Mates(1)];
        QueueKind kind = party.IsTeamControl
            ? QueueKind.Of(QueueKind.ThreeOnThree) with { IsTeamControl = true }
            : QueueKind.OfSide(sides.Zip(mates).Max(side => side.First.Length + side.Second.Length));
        Ticket[] tickets
            = [.. sides.Zip(mates, (side, wished) => new Ticket(kind, side, isParty: true) { Mates = wished })];
        world.Queues.Arrange(tickets[0], tickets[1]);
    }

    private static Party IdleParty(Call call) => call.Player.Party is { IsBusy: false } party
        ? party
        : throw Refusal.Toast("The seats cannot be changed now.", "现在不能更换位置。");
}
