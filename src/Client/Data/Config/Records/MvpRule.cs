namespace Config;

/// <summary>
/// What each deed counts for a position when the best player is chosen, with three and with two a side.
/// </summary>
public sealed record MvpRule(
    int id,
    string name,
    string designName,
    CharacterPosition position,
    float score,
    float threeScore,
    float steal,
    float block,
    float rebound,
    float assists,
    float dribble,
    float score_2v2,
    float threeScore_2v2,
    float steal_2v2,
    float block_2v2,
    float rebound_2v2,
    float assists_2v2,
    float dribble_2v2) : Table<MvpRule>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int c1 = 1, c2 = 2, c3 = 3, c4 = 4, c5 = 5;
    }
}
