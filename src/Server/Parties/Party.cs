namespace BackEnd;

/// <summary>People who go into a match together. Its seats count from 0.</summary>
public sealed class Party(int id, Player leader)
{
    private const int SeatsOfSide = 3;

    public int Id { get; } = id;

    public Player Leader { get; set; } = leader;

    public PartyMode Mode { get; private set; } = PartyMode.ThreeOnThree;

    public bool IsRegional { get; private set; }

    public bool IsOfClones { get; private set; }

    public SortedDictionary<int, Player> Seats { get; } = [];

    /// <summary>The characters whom the computer plays in a custom room, by seat.</summary>
    public SortedDictionary<int, int> Computers { get; } = [];

    /// <summary>The leader wishes that two people in a custom room each lead a whole team.</summary>
    public bool WishesTeamControl { get; set; }

    /// <summary>They do: each has a side for himself.</summary>
    public bool IsTeamControl => WishesTeamControl && Mode == PartyMode.CustomRoom && Side(0).Count() == 1 && Side(1).Count() == 1;

    /// <summary>Who may join, by his id: who asked him, and the seat that he was offered.</summary>
    public Dictionary<int, (int Inviter, int Seat)> Invitations { get; } = [];

    /// <summary>The wishes to change seats that wait for an answer.</summary>
    public List<Swap> Swaps { get; } = [];

    /// <summary>The leader's start, while others are asked about it.</summary>
    internal Rematch? Rematch { get; set; }

    public IReadOnlyList<Player> Members => [.. Seats.Values];

    public int Capacity => Mode switch
    {
        PartyMode.CustomRoom => 6,
        PartyMode.TwoOnTwo => 2,
        _ => 3,
    };

    public bool IsFull => Seats.Count >= Capacity;

    /// <summary>A member waits in a queue, plays or watches.</summary>
    public bool IsBusy => Seats.Values.Any(member => member.Status != 1);

    /// <summary>The members as the client's "team_list".</summary>
    public IEnumerable<object> TeamList => Seats.Select(seat => Describe(seat.Key, seat.Value.Account));

    /// <summary>Somebody who is alone in his party decides what it gathers for. The other side's seats are a custom room's only.</summary>
    public void GatherFor(PartyMode mode, bool isRegional, bool isOfClones)
    {
        (Mode, IsRegional, IsOfClones) = (mode, isRegional, isOfClones);
        if (mode != PartyMode.CustomRoom)
        {
            Computers.Clear();
            Move(Leader, 0);
        }
    }

    public int SeatOf(Player member) => Seats.First(seat => seat.Value == member).Key;

    /// <summary>Who sits on side 0 or 1 of a custom room.</summary>
    public IEnumerable<Player> Side(int side)
        => Seats.Where(seat => seat.Key / SeatsOfSide == side).Select(seat => seat.Value);

    /// <summary>The computer's characters on side 0 or 1.</summary>
    public int[] Mates(int side)
        => [.. Computers.Where(seat => seat.Key / SeatsOfSide == side).Select(seat => seat.Value)];

    /// <summary>
    /// The seat for a newcomer: the one that he wishes, else the first on the side with fewer people. The computer only
    /// gives way to him where no other is free.
    /// </summary>
    public int FreeSeat(int wished) => Enumerable.Range(0, Capacity)
        .Except(Seats.Keys)
        .MinBy(seat => (Computers.ContainsKey(seat), seat == wished ? -1 : Side(seat / SeatsOfSide).Count()));

    public void Seat(Player member, int seat)
    {
        Computers.Remove(seat);
        Seats[seat] = member;
    }

    /// <summary>Moves a member, if there is such a seat and no other member has it.</summary>
    public void Move(Player member, int seat)
    {
        if (seat >= 0 && seat < Capacity && !Seats.ContainsKey(seat))
        {
            Seats.Remove(SeatOf(member));
            Seat(member, seat);
        }
    }

    public Swap? SwapOf(Player member) => Swaps.Find(swap => swap.Asker == member || swap.Asked == member);

    public void DropSwapOf(Player member)
    {
        if (SwapOf(member) is { } swap)
        {
            Drop(swap, member);
        }
    }

    /// <summary>Ends a wish that still stands because of one of its two, and tells the other.</summary>
    public void Drop(Swap swap, Player cause)
    {
        if (Swaps.Remove(swap))
        {
            (swap.Asker == cause ? swap.Asked : swap.Asker).Push(PushKey.CancelExchangePos);
        }
    }

    public void Push(PushKey key, object? detail = null)
    {
        foreach (Player member in Seats.Values)
        {
            member.Push(key, detail);
        }
    }

    /// <summary>Tells one member, or all, who is in the party.</summary>
    public void PushList(Player? only = null)
    {
        object detail = new
        {
            teamid = Id,
            team_list = TeamList.ToList(),
            computers = Computers.Select(seat => new { pos = seat.Key, playerid = seat.Value }),
            team_control = IsTeamControl ? 1 : 0,
        };
        foreach (Player member in only is null ? Members : [only])
        {
            member.Push(PushKey.GetTeamList, detail);
        }
    }

    private object Describe(int pos, Account member) => new
    {
        uid = member.Uid,
        name = member.Name,
        level = member.Level,
        iconid = member.Icon,
        frame = member.Frame,
        stage = member.RankStage,
        pos,
        master = member.Uid == Leader.Uid ? 1 : 0,
    };
}
