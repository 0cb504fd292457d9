namespace BackEnd;

/// <summary>
/// The choice of characters in a confirmed room. Everybody begins with a line-up that he may play, so one who is silent
/// only costs the others their time. What a queue asks of its characters holds for every pick, also for that first one.
/// </summary>
public sealed class Draft
{
    private static readonly TimeSpan s_timeToPick = TimeSpan.FromSeconds(30);

    private static readonly int[] s_characters = [.. Table.Of("characters").Rows.Select(row => row.Number("id"))];

    private readonly World _world;
    private readonly Room _room;
    private readonly HashSet<Player> _ready = [];
    private readonly TimeSpan _end;
    private readonly Dictionary<int, Rankings.Form> _forms;

    internal Draft(World world, Room room)
    {
        (_world, _room, _end) = (world, room, world.Uptime + s_timeToPick);
        _forms = room.Players.ToDictionary(player => player.Uid, player => world.Rankings.FormOf(player.Uid));
        Entrants = [.. Team(0), .. Team(1)];
        Dictionary<Player, int> own = room.Players.ToDictionary(
            player => player,
            player => CharacterRequests.Held(world, player.Uid).LastOrDefault(
                room.Kind.Admits, s_characters.First(room.Kind.Admits)));
        foreach (Ticket ticket in room.Tickets.OrderBy(ticket => ticket.Players is []))
        {
            // Nobody meets himself among the computer's players as long as there is somebody else.
            IEnumerable<int> anybody = s_characters.Shuffle().OrderBy(character
                => own.ContainsValue(character) || Entrants.Any(entrant => entrant.Character == character));
            int[] others = [.. ticket.Mates.Intersect(s_characters).Union(anybody)];
            foreach (Player player in ticket.Players)
            {
                Seat(player, [own[player], .. others.Except([own[player]])]);
            }

            if (ticket.Players is [])
            {
                Seat(null, [.. others.Where(room.Kind.Admits)]);
            }
        }

        room.Deadline = world.After(s_timeToPick, TimeOut);
    }

    /// <summary>The home team first, and each person before the team-mates whom he has picked.</summary>
    public IReadOnlyList<Entrant> Entrants { get; private set; }

    private bool AreClones => _room.Kind.Type == QueueKind.Clones;

    /// <summary>At which level a side without people meets the others: that of whom they have picked.</summary>
    private int LevelOfPeople => (int)Entrants.Where(entrant => !entrant.IsComputer).Average(entrant => entrant.Level);

    /// <summary>All have picked: nothing changes any more.</summary>
    public bool IsOver => Entrants.All(IsReady);

    /// <summary>How things stand, as every push of the ready room tells it.</summary>
    public Dictionary<string, object> Describe() => new()
    {
        ["guid"] = _room.Guid,
        ["pos"] = _room.Kind.PositionNumber,
        ["seconds"] = IsOver ? 0 : Math.Max((int)Math.Ceiling((_end - _world.Uptime).TotalSeconds), 0),
        ["player_list"] = Entrants.Select(Describe).ToList(),
    };

    /// <summary>The league of the club of somebody who plays himself; 0 without one.</summary>
    internal int LeagueOf(Entrant entrant) => LeagueOf(ClubOf(entrant));

    /// <summary>Tells some of the room how things stand, and each what it would mean if he left now.</summary>
    internal void Tell(PushKey key, IEnumerable<Player> players)
    {
        Dictionary<string, object> detail = Describe();
        foreach (Player player in players)
        {
            detail["leaving"] = _world.Queues.OutlookOfLeaving(_room, player);
            player.Push(key, detail);
        }
    }

    /// <summary>Gives a player a character of his own, and perhaps other team-mates, who can be anybody.</summary>
    internal void Pick(Player player, int own, IEnumerable<int> mates)
    {
        if (_ready.Contains(player) || !Picks(player))
        {
            return;
        }

        // Team-mates who are not named stay. The character that he played fills in for one whom he now plays himself.
        int[] before = [.. TeamOf(player).Select(entrant => entrant.Character)];
        int[] team = [.. mates.Prepend(own).Concat(before[1..]).Append(before[0]).Distinct()];
        if (!CharacterRequests.Held(_world, player.Uid).Contains(own) || !_room.Kind.Admits(own)
            || team.Except(s_characters).Any())
        {
            throw Refusal.Toast("You cannot pick that player.", "不能选择这名球员。");
        }

        Seat(player, team);
        foreach (Entrant rival in TeamOf(null))
        {
            // Whom he takes over from the computer, he replaces there by the one that he played, unless he wished to meet him.
            bool isTaken = rival.Character == own && !_room.IsCustom;
            rival.Become(isTaken ? before[0] : rival.Character, LevelOfPeople, _world);
        }

        Tell(_room.Kind.PickKey, _room.Present);
    }

    /// <summary>A player stays with what he has picked.</summary>
    internal void Lock(Player player)
    {
        if (Picks(player) && _ready.Add(player))
        {
            Announce(_room.Kind.LockKey);
        }
    }

    /// <summary>Some have left the room. The computer plays whom they had picked.</summary>
    internal void GoOnWithout(IReadOnlyList<Player> leavers)
    {
        int[] characters = [.. Entrants.OrderBy(entrant => entrant.Team)
            .ThenBy(entrant => leavers.Any(leaver => leaver == entrant.Owner)).Select(entrant => entrant.Character)];
        Entrants = [.. Team(0), .. Team(1)];

        // People first: a side without any takes its level from them.
        foreach ((Entrant entrant, int character) in Entrants.Zip(characters).OrderBy(seat => seat.First.Picker is null))
        {
            entrant.Become(character, entrant.Picker?.Account.Level ?? LevelOfPeople, _world);
        }

        Announce(_room.Kind.LockKey);
    }

    private void TimeOut()
    {
        // The timer may have gone off just as the last one was ready, or as one left.
        if (!IsOver && _room.Players[0].Room == _room)
        {
            _ready.UnionWith(_room.Players);
            Announce(PushKey.SelectPlayerTimeOut);
        }
    }

    private void Announce(PushKey key)
    {
        Tell(key, _room.Present);
        if (IsOver)
        {
            _room.Deadline?.Dispose();
            _world.MatchServers.Start(_room, this);
        }
    }

    /// <summary>
    /// The first person of a side, if it has any, picks for the seats that it has no people for. Clones are picked by
    /// their party's leader, or else by the first.
    /// </summary>
    private IEnumerable<Entrant> Team(int side)
    {
        List<Player> people = _room.Side(side);
        Player? first = people.FirstOrDefault();
        Player? leader = people.Find(player => player.Party?.Leader == player) ?? first;
        return people.Select(player => new Entrant(player, AreClones ? leader : player, side, isComputer: false))
            .Concat(Enumerable.Range(0, _room.Kind.TeamSize - people.Count)
                .Select(_ => new Entrant(first, AreClones ? leader : first, side, isComputer: true)));
    }

    private bool IsReady(Entrant entrant) => entrant.Picker is null || _ready.Contains(entrant.Picker);

    private bool Picks(Player player) => TeamOf(player).Any();

    private IEnumerable<Entrant> TeamOf(Player? player) => Entrants.Where(entrant => entrant.Picker == player);

    private void Seat(Player? player, int[] characters)
    {
        int level = player?.Account.Level ?? LevelOfPeople;
        IEnumerable<int> team = AreClones ? Enumerable.Repeat(characters[0], _room.Kind.TeamSize) : characters;
        foreach ((Entrant entrant, int character) in TeamOf(player).Zip(team))
        {
            entrant.Become(character, level, _world);
        }
    }

    /// <summary>Among the people of a side, the one who has been the best of a match most often this season.</summary>
    private bool IsAce(Entrant entrant)
        => Form(entrant).Mvps > 0 && Entrants.Where(other => other.Team == entrant.Team).MaxBy(other => Form(other).Mvps) == entrant;

    private ClubPlace? ClubOf(Entrant entrant) => entrant.IsComputer ? null : _world.Clubs.Of(entrant.Uid);

    private int LeagueOf(ClubPlace? club) => club is null ? 0 : _world.ClubWeeks.LeagueOf(club.Club);

    private Rankings.Form Form(Entrant entrant) => entrant.IsComputer ? default : _forms.GetValueOrDefault(entrant.Uid);

    private object Describe(Entrant entrant)
    {
        Account? owner = entrant.Owner?.Account;
        ClubPlace? club = ClubOf(entrant);
        return new
        {
            uid = entrant.Uid,
            name = owner?.Name ?? "",
            stage = entrant.IsComputer ? 0 : owner?.RankStage,
            team = entrant.Team,
            ai = entrant.IsComputer ? 1 : 0,
            playerid = entrant.Character,
            skin = entrant.Skin,
            level = entrant.Level,
            bonus = entrant.IsComputer ? [] : LookRequests.Bonus(_world, entrant.Lender, entrant.Skin)
                .Select(bonus => new { type = bonus.Id, value = bonus.Value }).ToArray<object>(),
            mentors = entrant.Mentors,
            guild_name = club?.Name ?? "",
            league = LeagueOf(club),
            rank = Form(entrant).Place,
            wins = Form(entrant).Wins,
            badge = Form(entrant).Badge,
            ace = IsAce(entrant) ? 1 : 0,
            picker = entrant.Lender,
            ready = IsReady(entrant) ? 1 : 0,
        };
    }
}
