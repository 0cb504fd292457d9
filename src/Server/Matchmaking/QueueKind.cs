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

    /// <summary>No queue: what a match counts as in which one side had no people.</summary>
    public const int AgainstComputer = 10;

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

    /// <summary>The game's number for such a match.</summary>
    public int GameMode => (TeamSize, SideSize) switch { (1, _) => 3, (2, _) => 4, (_, 1) => 8, _ => 6 };

    /// <summary>As what it counts in "matches", and so in profiles, quests and rankings.</summary>
    public int CountsAs => Type switch
    {
        >= 11 and <= 15 => 1,
        RegionalLeague or Clones => ThreeOnThree,
        _ => Type,
    };

    /// <summary>The plain match of so many people a side.</summary>
    public static QueueKind OfSide(int people) => Of(people switch { 1 => 1, 2 => TwoOnTwo, _ => ThreeOnThree });

    public static QueueKind Of(int type) => type switch
    {
        // 11 to 15 find the strongest of each position.
        1 or (>= 11 and <= 15) => new QueueKind(type, 1, "index"),

        // Each of two people leads two players of the computer.
        2 => new QueueKind(type, 1, "tindex"),
        TwoOnTwo => new QueueKind(type, 2, "findex"),
        ThreeOnThree or RegionalLeague or Clones => new QueueKind(type, 3, "sindex"),
        Ranked => new QueueKind(type, 3, "rindex"),
        _ => throw Refusal.Toast("There is no such queue.", "没有这种比赛。"),
    };
}
