using Tables;

namespace Zanra;

/// <summary>The tables of the learned policy: how well it plays where, and which actions each situation has.</summary>
public sealed class RLAIConfig
{
    private const int UsualDifficulty = 4;

    private static RLAIConfig? instance_;

    private readonly List<RLConfigItem> items = [];
    private readonly List<RLSceneConfig> sceneConfigs = [];
    private readonly Dictionary<int, RLHabits> _habits = [];

    /// <summary>Reads the five tables.</summary>
    /// <param name="textOf">Finds a table by its file name.</param>
    /// <exception cref="TableException">A table is not well formed.</exception>
    public RLAIConfig(Func<string, string> textOf)
    {
        ParseAIRL(Open("RLAIDifficulty.csv"));
        ParseAIRLHelp(Open("RLAIDifficultyHelp.csv"));
        const string Switches = "RLAIModeConfig.csv";
        Dictionary<string, string> globalConfigDict = ParseAIModeConfig(new CsvReader(textOf(Switches)));
        StrategyMode = Strictly(globalConfigDict.GetValueOrDefault("StrategyMode", ""), Switches, 2);
        ForceAI = Strictly(globalConfigDict.GetValueOrDefault("Force3v3RLAI", ""), Switches, 2);
        ParseAISkill(Open("RLAISkillSet.csv"));
        ParseHabits(Open("RLAIHabits.csv"));

        TableReader Open(string name) => new(name, textOf(name));
    }

    public static RLAIConfig instance => instance_ ??= new RLAIConfig(AITables.Text);

    /// <summary>1 leaves passes and screens of three a side to the team's network.</summary>
    public int StrategyMode { get; }

    /// <summary>1: a player's hardness counts whoever he is; 2: everybody but the user has hardness 3.</summary>
    public int ForceAI { get; }

    /// <summary>By situation, the actions among which the network chooses.</summary>
    public Dictionary<string, List<int>> ModelSkillListDict { get; } = [];

    /// <summary>By situation, the actions that rules may start.</summary>
    public Dictionary<string, List<int>> RuleSkillListDict { get; } = [];

    /// <summary>
    /// The first row that fits; else that of the easiest opponents of three a side; else full strength.
    /// </summary>
    public RLConfigItem GetConfig(string mode, int difficulty, bool userAlly)
        => Find(mode, difficulty, userAlly) ?? Find("SINGLE_3ON3", 1, false) ?? new RLConfigItem();

    /// <summary>The difficulty of a single match against these opponents.</summary>
    public int GetDifficulty(List<Character> characters)
        => sceneConfigs.Find(row
            => row.charIDs.SequenceEqual(characters.Select(player => player.characterid).Order()))?.difficulty
            ?? UsualDifficulty;

    /// <summary>The habits that go with a difficulty; at full strength there are none.</summary>
    public RLHabits? GetHabits(int difficulty) => _habits.GetValueOrDefault(difficulty);

    private static int Leniently(TableReader row, int cell) => AIManager.string2int(row.Text(cell, ""));

    private static int Strictly(string text, string table, int line)
        => int.TryParse(text, out int value)
            ? value
            : throw new TableException(table, line, "", $"\"{text}\" is no whole number.");

    private static Dictionary<string, string> ParseAIModeConfig(CsvReader reader)
    {
        string[] keys = Cells();
        return keys.Zip(Cells()).DistinctBy(pair => pair.First).ToDictionary();

        string[] Cells()
            => reader.Read() ? [.. Enumerable.Range(0, reader.Count).Select(cell => reader[cell].ToString())] : [];
    }

    private RLConfigItem? Find(string mode, int difficulty, bool userAlly)
        => items.Find(row => row.Difficulty == difficulty && row.Mode == mode
            && (row.UserAlly == -1 || (row.UserAlly == 1) == userAlly));

    private void ParseAIRL(TableReader row)
    {
        while (row.Next())
        {
            int cell = 1;
            RLConfigItem item = new()
            {
                Mode = row.Text(0, "Mode"),
                Difficulty = Next(),
                UserAlly = Next(),
                Rebound_probability = Next(),
                Shotblock_probability = Next(),
                Divingcatch_probability = Next(),
            };
            foreach (string state in RLActionCharacter.KEY_SYSTEM_NAMES)
            {
                item.ItemSubDict[state] = new RLConfigItemSub(Next(), Next(), Next(), Next(), Next());
            }

            items.Add(item);

            int Next() => Leniently(row, cell++);
        }
    }

    private void ParseAIRLHelp(TableReader row)
    {
        while (row.Next())
        {
            sceneConfigs.Add(new RLSceneConfig(Leniently(row, 0),
                [.. Enumerable.Range(1, row.Width - 1).Select(cell => Leniently(row, cell)).Order()]));
        }
    }

    private void ParseAISkill(TableReader row)
    {
        while (row.Next())
        {
            ModelSkillListDict[row.Text(0, "handler")] = List(1);
            RuleSkillListDict[row.Text(0, "handler")] = List(2);
        }

        List<int> List(int cell)
            => [.. row.Text(cell, "").Split('|').Select(id => Strictly(id, "RLAISkillSet.csv", row.LineOf(cell)))];
    }

    private void ParseHabits(TableReader row)
    {
        while (row.Next())
        {
            _habits[row.Int(0, "difficulty")] = new RLHabits(
                row.Float(1, "looks_away"), row.Float(2, "stance"), row.Int(3, "tempted"), row.Int(4, "pulls_up"),
                row.Float(5, "pulls_up_from"), row.Float(6, "pulls_up_to"), row.Float(7, "watches_own_miss"),
                row.Bool(8, "spars"));
        }
    }
}
