namespace BackEnd;

/// <summary>What people can queue for.</summary>
/// <param name="Type">The client's number for the queue.</param>
/// <param name="SideSize">The people on each side.</param>
/// <param name="IndexKey">The key under which a room's index travels; it tells the client the kind of match.</param>
public sealed record QueueKind(int Type, int SideSize, string IndexKey)
{
    public const int ThreeOnThree = 3;
    public const int TwoOnTwo = 5;
    public const int Ranked = 6;
    public const int RegionalLeague = 19;
    public const int Clones = 20;

    /// <summary>Each has a queue for duels.</summary>
    public const int Positions = 5;

    private const int FirstPosition = 11;

    /// <summary>The queues for duels of one position, and that for clones.</summary>
    public static readonly int[] ForFun = [.. Enumerable.Range(FirstPosition, Positions), Clones];

    /// <summary>The positions in the order of their queues.</summary>
    private static readonly string[] s_positions = ["C", "PF", "SF", "PG", "SG"];
    private static readonly Table s_players = Table.OfPlayers();

    /// <summary>No queue: what a match counts as for which there were too few people.</summary>
    public const int AgainstComputer = 10;

    /// <summary>The position that everybody plays, counted from 1; 0 if that is anybody's choice.</summary>
    public int PositionNumber => Type is >= FirstPosition and < FirstPosition + Positions ? Type - FirstPosition + 1 : 0;

    /// <summary>The computer never fills its seats: what is won there ranks people.</summary>
    public bool IsForPeopleAlone => Type is Ranked or RegionalLeague;

    /// <summary>The push that counts who has confirmed.</summary>
    public PushKey ReadyKey => SideSize switch
    {
        1 => PushKey.MatchingReady,
        2 => PushKey.FourMatchingReady,
        _ => PushKey.SixMatchingReady,
    };

    /// <summary>The push that tells who has picked whom.</summary>
    public PushKey PickKey => IndexKey switch
    {
        "sindex" => PushKey.SelectPlayer3v3,
        "rindex" => PushKey.SelectPlayerRank,
        "tindex" => PushKey.SelectPlayer3v3ai,
        _ => PushKey.SelectPlayer1v1,
    };

    /// <summary>The push that tells who stays with his pick.</summary>
    public PushKey LockKey => PickKey + (PushKey.GameReady1v1 - PushKey.SelectPlayer1v1);

    /// <summary>The characters on each side. Those beyond its people are the computer's.</summary>
    public int TeamSize => IndexKey == "tindex" ? 3 : SideSize;

    /// <summary>One person leads the whole of his side, and plays now this one of it, now that one.</summary>
    public bool IsTeamControl { get; init; }

    /// <summary>The game's number for such a match.</summary>
    public int GameMode => (TeamSize, SideSize) switch
    {
        _ when IsTeamControl => 15,
        (1, _) => 3,
        (2, _) => 4,
        (_, 1) => 8,
        _ => 6,
    };

    /// <summary>As what it counts in "matches", and so in profiles, quests and rankings.</summary>
    public int CountsAs => Type switch
    {
        _ when PositionNumber != 0 => 1,
        RegionalLeague or Clones => ThreeOnThree,
        _ => Type,
    };

    /// <summary>The plain match of so many people a side.</summary>
    public static QueueKind OfSide(int people) => Of(people switch { 1 => 1, 2 => TwoOnTwo, _ => ThreeOnThree });

    /// <summary>Whether a character may play in such a match.</summary>
    public bool Admits(int character)
        => PositionNumber == 0 || s_players.Find("id", character)?.Text("position") == s_positions[PositionNumber - 1];

    public static QueueKind Of(int type) => type switch
    {
        // Those from 11 on are for two of one position.
        1 or (>= FirstPosition and < FirstPosition + Positions) => new QueueKind(type, 1, "index"),

        // Each of two people leads two players of the computer.
        2 => new QueueKind(type, 1, "tindex"),
        TwoOnTwo => new QueueKind(type, 2, "findex"),
        ThreeOnThree or RegionalLeague or Clones => new QueueKind(type, 3, "sindex"),
        Ranked => new QueueKind(type, 3, "rindex"),
        _ => throw Refusal.Toast("There is no such queue.", "没有这种比赛。"),
    };
}
