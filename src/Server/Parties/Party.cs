namespace BackEnd;

/// <summary>People who go into a match together. Its seats count from 1.</summary>
public sealed class Party(int id, Player leader)
{
    public int Id { get; } = id;

    public Player Leader { get; set; } = leader;

    public PartyMode Mode { get; set; } = PartyMode.ThreeOnThree;

    public bool IsRegional { get; set; }

    public bool IsOfClones { get; set; }

    public SortedDictionary<int, Player> Seats { get; } = [];

    /// <summary>Who may join, by his id: who asked him, and the seat that he was offered, or 0.</summary>
    public Dictionary<int, (int Inviter, int Seat)> Invitations { get; } = [];

    public IReadOnlyList<Player> Members => [.. Seats.Values];

    public int Capacity => Mode switch
    {
        PartyMode.CustomRoom => 6,
        PartyMode.TwoOnTwo => 2,
        _ => 3,
    };

    public bool IsFull => Seats.Count >= Capacity;

    /// <summary>It waits in a queue, or plays.</summary>
    public bool IsBusy => Seats.Values.Any(member => member.Ticket is not null || member.Room is not null);

    /// <summary>The members as the client's "team_list".</summary>
    public IEnumerable<object> TeamList => Seats.Select(seat => Describe(seat.Key, seat.Value.Account));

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
        object detail = new { teamid = Id, team_list = TeamList.ToList() };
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
