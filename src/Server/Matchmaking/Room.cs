namespace BackEnd;

/// <summary>A match that was found. Its players have the seats from 0 on, the first side first.</summary>
public sealed class Room
{
    private static readonly int[] s_courts = [3, 5, 6];

    private readonly World _world;
    private readonly SortedSet<int> _readySeats = [];

    /// <summary>The people of the first side. Where the computer fills up, they can be fewer than it holds.</summary>
    private int _homeSize;

    internal Room(World world, int index, IReadOnlyList<Ticket> home, IReadOnlyList<Ticket> away)
    {
        (_world, Index, Tickets) = (world, index, [.. home, .. away]);
        Players = [.. Tickets.SelectMany(ticket => ticket.Players)];
        _homeSize = home.Sum(ticket => ticket.Players.Count);
    }

    public int Index { get; }

    public string Guid { get; } = System.Guid.NewGuid().ToString("N");

    /// <summary>The court.</summary>
    public int Stage { get; } = s_courts[Random.Shared.Next(s_courts.Length)];

    public QueueKind Kind => Tickets[0].Kind;

    public IReadOnlyList<Ticket> Tickets { get; }

    /// <summary>
    /// By seat. Who has left a played match stays in the list, but his <see cref="Player.Room"/> is another.
    /// </summary>
    public List<Player> Players { get; }

    /// <summary>Those who have not left.</summary>
    public IEnumerable<Player> Present => Players.Where(player => player.Room == this);

    /// <summary>Everybody has said that he is ready.</summary>
    public bool IsConfirmed => Draft is not null;

    /// <summary>Who plays whom; none until the room is confirmed.</summary>
    public Draft? Draft { get; private set; }

    /// <summary>Its people have arranged their match, and who plays whom, among themselves.</summary>
    public bool IsCustom { get; private set; }

    /// <summary>The computer plays for people who were waited for in vain.</summary>
    public bool IsCompleted => !IsCustom && Players.Count < 2 * Kind.SideSize;

    /// <summary>Its people were sent to their match, which goes on whoever leaves.</summary>
    public bool HasBegun { get; internal set; }

    /// <summary>Ends the ready check, or the draft, when its time is up.</summary>
    internal ITimer? Deadline { get; set; }

    /// <summary>Tells all who are still in the room.</summary>
    public void Push(PushKey key, object? detail = null)
    {
        foreach (Player player in Present)
        {
            player.Push(key, detail);
        }
    }

    /// <summary>The people of side 0 or 1.</summary>
    public List<Player> Side(int side) => side == 0 ? Players[.._homeSize] : Players[_homeSize..];

    /// <summary>A player and those who have come with him, and leave with him.</summary>
    internal IReadOnlyList<Player> PartyOf(Player player)
        => Tickets.First(ticket => ticket.Players.Contains(player)).Players;

    /// <summary>
    /// Whether the others play on if a party leaves before the match has begun. One that the computer has completed does so
    /// while they pick: who leaves may only have been too late to cancel his wait.
    /// </summary>
    internal bool GoesOnWithout(IReadOnlyList<Player> party)
        => IsCompleted && Draft is { IsOver: false } && party.Count < Players.Count;

    /// <summary>Frees all who are still in the room.</summary>
    internal void Empty()
    {
        Deadline?.Dispose();
        Present.ToList().ForEach(player => player.Room = null);
    }

    /// <summary>Has the computer play for some who have left.</summary>
    internal void GoOnWithout(IReadOnlyList<Player> leavers)
    {
        _homeSize -= Side(0).Count(leavers.Contains);
        Players.RemoveAll(leavers.Contains);
        Draft?.GoOnWithout(leavers);
    }

    /// <summary>Gives a player who was lost during the match his seat again.</summary>
    internal Player TakeBack(int uid)
    {
        Player player = Players.First(lost => lost.Uid == uid);
        player.Room = this;
        return player;
    }

    /// <summary>What the pushes that name this room begin with.</summary>
    internal Dictionary<string, object> Facts()
        => new() { [Kind.IndexKey] = Index, ["guid"] = Guid, ["stage"] = Stage, ["deepai"] = 0 };

    /// <summary>Takes people who have agreed on their match straight to the draft.</summary>
    internal void SkipCheck()
    {
        IsCustom = true;
        Draft = new Draft(_world, this);
        TellSides(PushKey.StartTeamRoomGame, Facts());
    }

    /// <summary>
    /// Tells people of a match that the computer completes. They have waited long enough, so there is no check that one of
    /// them could fail.
    /// </summary>
    internal void AnnounceAsReady()
    {
        Announce();
        Draft = new Draft(_world, this);
        Push(Kind.ReadyKey, new Dictionary<string, object>(Facts()) { ["ready_num"] = 2 * Kind.SideSize });
    }

    /// <summary>Tells everybody of the match and asks him to confirm it.</summary>
    internal void Announce()
    {
        Dictionary<string, object> detail = Facts();
        List<Account> accounts = Players.ConvertAll(player => player.Account);
        if (Kind.SideSize == 1)
        {
            foreach ((int seat, Account account) in accounts.Index())
            {
                detail[$"uid{seat + 1}"] = account.Uid;
                detail[$"name{seat + 1}"] = account.Name;
                detail[$"icon{seat + 1}"] = account.Icon;
                detail[$"frame{seat + 1}"] = account.Frame;
            }
        }
        else
        {
            detail["player_list"] = accounts.Select((account, place) => new
            {
                index = place < _homeSize ? place : Kind.SideSize + place - _homeSize,
                uid = account.Uid,
                name = account.Name,
                icon = account.Icon,
                frame = account.Frame,
            });
        }

        TellSides(PushKey.Matching, detail);
    }

    /// <summary>Counts a player as ready. Who says so again is only told again how things stand.</summary>
    internal void Confirm(Player player)
    {
        int seat = Players.IndexOf(player);
        bool isNews = _readySeats.Add(seat);
        Dictionary<string, object> detail = Facts();
        detail["ready_num"] = _readySeats.Count;
        if (Kind.SideSize == 1)
        {
            detail["ready_index"] = seat + 1;
        }
        else
        {
            detail["ready_list"] = _readySeats.Select(index => new { index });
        }

        if (isNews)
        {
            Push(Kind.ReadyKey, detail);
        }
        else
        {
            player.Push(Kind.ReadyKey, detail);
        }

        if (!IsConfirmed && _readySeats.Count == Players.Count)
        {
            Deadline?.Dispose();
            Draft = new Draft(_world, this);
        }
    }

    private void TellSides(PushKey key, Dictionary<string, object> detail)
    {
        foreach (Player player in Players)
        {
            detail["side"] = Side(0).Contains(player) ? 1 : 2;
            player.Push(key, detail);
        }
    }
}
