namespace BackEnd;

/// <summary>The match channel from opening a party to its entering a queue.</summary>
public static class PartyRequests
{
    private enum Admission
    {
        Joined = 1,
        Full = 2,

        /// <summary>The party plays already, or is no more.</summary>
        TooLate = 3,
    }

    [Request(NeedsName = true)]
    public static void CreateMatchTeam(Call call)
        => Introduce(call.Player.Party ?? call.World.Parties.Found(call.Player), call.Player);

    /// <summary>Who invites without a party gets one. Only its leader decides what it gathers for.</summary>
    [Request(NeedsName = true)]
    public static void MatchInviteFriend(Call call)
    {
        (Player host, PartyMode mode) = (call.Player, (PartyMode)call.Number("mode"));
        List<Player> guests = [.. new[] { call.Number("fuid"), call.FindNumber("fuid2") ?? 0 }
            .Select(call.World.Players.Find)
            .OfType<Player>()
            .Where(guest => guest != host && guest is { Status: 1, HasArrived: true, Party: null or { Seats.Count: 1 } })];
        if (!Enum.IsDefined(mode) || host.Party is { IsBusy: true })
        {
            throw Refusal.Toast("You cannot invite anybody now.", "现在不能邀请。");
        }

        bool isNew = host.Party is null;
        Party party = host.Party ?? call.World.Parties.Found(host);
        if (party.Leader == host && party.Seats.Count == 1)
        {
            party.GatherFor(mode, call.FindNumber("is_region") == 1, call.FindNumber("is_clone") == 1);
        }

        // Until now a custom room was only on its host's screen, where he may have chosen a seat.
        if (isNew && mode == PartyMode.CustomRoom)
        {
            party.Move(host, call.FindNumber("pos") ?? 0);
        }

        Introduce(party, host);
        host.Invitations.ForgetRefusals();
        foreach (Player guest in guests)
        {
            if (guest.Invitations.SecondsOfPeace(host.Uid) is > 0 and int seconds)
            {
                host.Push(Refusal.Toast(
                    $"That player wants no invitations now. Try again in {Refusal.Count(seconds, "second")}.",
                    $"对方暂时不想被邀请，请在{seconds}秒后重试。"));
                continue;
            }

            party.Invitations[guest.Uid] = (host.Uid, call.FindNumber("pos") ?? 0);
            if (!guest.Invitations.Note(host.Uid))
            {
                continue;
            }

            guest.Push(PushKey.FriendInvitePop, new
            {
                uid = host.Uid,
                name = call.Account.Name,
                teamid = party.Id,
                mode = (int)party.Mode,
                is_region = party.IsRegional ? 1 : 0,
                is_clone = party.IsOfClones ? 1 : 0,
                is_guild = party.Mode == PartyMode.ThreeOnThree && call.World.Clubs.AreMates(host.Uid, guest.Uid) ? 1 : 0,
            });
        }

        if (guests.Count == 0)
        {
            host.Push(Refusal.Toast("That player is away or busy.", "对方不在线或正忙。"));
        }
    }

    [Request]
    public static void ReplyMatchInvite(Call call)
    {
        (Player guest, bool accepts) = (call.Player, call.Number("reply") == 1);
        guest.Invitations.Answer(accepts);
        if (call.World.Parties.Find(call.Number("teamid")) is not { } party
            || !party.Invitations.Remove(guest.Uid, out (int Inviter, int Seat) invitation))
        {
            // Two may have accepted each other's invitation: then they are together already.
            if (accepts && guest.Party?.Members.Any(member => member.Uid == call.Number("fuid")) != true)
            {
                guest.Push(PushKey.ReplyInvite, new { status = (int)Admission.TooLate });
            }

            return;
        }

        Admission admission = party.IsBusy ? Admission.TooLate : party.IsFull ? Admission.Full : Admission.Joined;
        bool joins = accepts && admission == Admission.Joined;
        if (joins)
        {
            call.World.Parties.Join(party, guest, invitation.Seat);
        }

        if (accepts)
        {
            guest.Push(PushKey.ReplyInvite, new
            {
                status = (int)admission,
                teamid = party.Id,
                mode = (int)party.Mode,
                is_region = party.IsRegional ? 1 : 0,
                is_clone = party.IsOfClones ? 1 : 0,
            });
        }

        if (call.World.Players.Find(invitation.Inviter) is { } host && host.Party == party && joins == accepts)
        {
            host.Push(
                PushKey.FriendReply,
                new { fuid = guest.Uid, fname = call.Account.Name, reply = joins ? 1 : 0, team_list = party.TeamList });
        }

        if (joins)
        {
            party.PushList();
        }
    }

    [Request]
    public static void GetRankGameTeamInfo(Call call)
    {
        if (call.Player.Party is not { } party)
        {
            Parties.TellIsOut(call.Player, call.Number("teamid"));
            return;
        }

        party.PushList(call.Player);
        if (call.FindNumber("elsewhere") != 1)
        {
            call.Player.ReadsResult = false;
            party.Rematch?.Agree(call.Player);
        }
    }

    /// <summary>Whether the caller plays again with his party, which his leader has asked him.</summary>
    [Request]
    public static void ReplyTeamMatch(Call call)
    {
        Player member = call.Player;
        if (call.Number("reply") != 1)
        {
            member.Party?.Rematch?.Refuse(member);
            return;
        }

        member.ReadsResult = false;
        member.Party?.Rematch?.Agree(member);
    }

    [Request]
    public static void ExitRankTeam(Call call) => call.World.Parties.Leave(call.Player);

    [Request]
    public static void StartFourTeamMatch(Call call) => Start(call, QueueKind.TwoOnTwo);

    [Request]
    public static void StartTeamRankMatch(Call call) => Start(call, QueueKind.Ranked);

    [Request]
    public static void StartSixTeamMatch(Call call) => Start(call, call.Player.Party switch
    {
        { IsRegional: true } => QueueKind.RegionalLeague,
        { IsOfClones: true } => QueueKind.Clones,
        _ => QueueKind.ThreeOnThree,
    });

    /// <summary>A player's party, if he may start its match now.</summary>
    internal static Party ReadyToStart(Player player)
    {
        if (player.Party is not { } party || party.Leader != player)
        {
            throw Refusal.Toast("Only the party's leader can start.", "只有队长可以开始匹配。");
        }

        return party.IsBusy ? throw Refusal.Toast("Not all of your party are back yet.", "还有队员没有回来。") : party;
    }

    private static void Introduce(Party party, Player member)
    {
        member.Push(
            PushKey.FriendInvite,
            new { teamid = party.Id, mode = (int)party.Mode, is_region = party.IsRegional ? 1 : 0 });
        party.PushList(member);
    }

    private static void Start(Call call, int queue) => Start(call.World, call.Player, QueueKind.Of(queue));

    private static void Start(World world, Player leader, QueueKind kind)
    {
        Party party = ReadyToStart(leader);
        world.Queues.CheckAdmission(kind, party.Members, isParty: true);
        if (world.Queues.AreWelcome(party.Members)
            && !Rematch.IsNeeded(world, party, () => Start(world, leader, kind)))
        {
            party.Push(PushKey.TeamRank, new { teamid = party.Id, type = kind.Type });
            world.Queues.Enter(new Ticket(kind, party.Members, isParty: true));
        }
    }
}
