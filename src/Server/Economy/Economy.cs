namespace BackEnd;

/// <summary>The figures that many handlers need.</summary>
public static class Economy
{
    private const int HeadType = 1;
    private const int FrameType = 2;

    private static readonly Dictionary<string, Table.Row> s_rules = Table.Of("rules").Rows.ToDictionary(
        row => row.Text("name"));
    private static readonly int[] s_accountLevels = Thresholds("account_levels");
    private static readonly int[] s_characterLevels = Thresholds("character_levels");
    private static readonly Table s_heads = Table.Of("heads");

    /// <summary>A figure of "rules.csv".</summary>
    public static int Rule(string name) => s_rules[name].Number("value");

    /// <summary>A list of "rules.csv".</summary>
    public static int[] Rules(string name) => s_rules[name].Numbers("value");

    public static int HighestCharacterLevel => s_characterLevels.Length;

    public static int AccountLevel(int exp) => s_accountLevels.Count(begin => begin <= exp);

    public static int CharacterLevel(int exp) => s_characterLevels.Count(begin => begin <= exp);

    /// <summary>How well the computer's side plays against people of an account level: 1 is easy, 3 is hard.</summary>
    public static int DifficultyFor(int level) => 1 + Rules("computer_levels").Count(begin => begin <= level);

    public static bool IsHead(int id)
        => s_heads.Rows.Any(row => row.Number("type") == HeadType && row.Number("id") == id);

    /// <summary>The frames of a head that are earned by reaching a stage of the ladder; 0 for who has reached none.</summary>
    public static IEnumerable<int> FramesFrom(int bestStage) => s_heads.Rows
        .Where(row => row.Number("type") == FrameType)
        .Where(row => row.Number("stage") is var stage && (stage == 0 || (bestStage > 0 && bestStage <= stage)))
        .Select(row => row.Number("id"));

    private static int[] Thresholds(string table) => [.. Table.Of(table).Rows.Select(row => row.Number("exp"))];
}
