using System.Reflection;
using System.Text;
using System.Text.Json;
using Config;

namespace Sideline.ContentBuilder;

/// <summary>
/// The tables of the economy. Each public method that returns a file makes one of them for the client; every feature
/// has its own part of this class.
/// </summary>
internal sealed partial class Economy(IReadOnlyList<SourceFile> files)
{
    /// <summary>The tables of others that say who the characters are and what their deeds count.</summary>
    public static readonly string[] Borrowed = [Roster, Models, SpecialMoves, Deeds, Mentors, Effects, Cheerleaders];

    private const string Tables = "Assets/ZanraLobby/Text/Tables/";
    private const string Texts = "Assets/ZanraLobby/Text/Text/";

    private const string Roster = "Roster/players.csv";
    private const string Models = "Assets/ZanraShare/Res/Tables/character.csv";
    private const string SpecialMoves = "Assets/ZanraGame/Res/Tables/vimor.csv";
    private const string Deeds = "Assets/ZanraGame/Res/Tables/mvprule.csv";
    private const string Mentors = "Assets/ZanraGame/Res/Tables/mentor.csv";
    private const string Effects = "Assets/ZanraGame/Res/Tables/additiveeffectcommon.csv";
    private const string Cheerleaders = "Assets/ZanraShare/Res/Tables/npclist.csv";

    private readonly Dictionary<string, List<Sheet>> _tables = files
        .Where(file => file.Path.EndsWith(".csv", StringComparison.Ordinal))
        .ToDictionary(file => file.Path, Sheet.Read);

    /// <summary>Scripts read the rules too.</summary>
    public BundleItem Rules() => Same("rules.csv");

    /// <summary>Everything that the client gets.</summary>
    public IEnumerable<BundleItem> All() => typeof(Economy).GetMethods(BindingFlags.Public | BindingFlags.Instance)
        .Where(method => method.ReturnType == typeof(BundleItem))
        .Select(method => method.CreateDelegate<Func<BundleItem>>(this)());

    private static BundleItem Records<T>(IEnumerable<T> rows)
        => new(RecordFile.Folder + typeof(T).Name + RecordFile.Ending, AssetKinds.Text, RecordFile.Write(rows));

    private static BundleItem Json(string name, object content)
        => new(Texts + name, AssetKinds.Text, JsonSerializer.SerializeToUtf8Bytes(content));

    private static BundleItem Lines(string name, IEnumerable<string> lines)
        => new(Tables + name, AssetKinds.Text, Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n"));

    private static IEnumerable<object> Describe(IEnumerable<Reward> rewards) => rewards.Select(
        reward => new { type = (int)reward.Kind, key = reward.Key, value = reward.Value, param = reward.Param });

    /// <summary>A table that the client reads as it is written.</summary>
    private BundleItem Same(string name)
        => new(Tables + name, AssetKinds.Text, files.First(file => file.Path == $"Economy/{name}").Bytes);

    private List<Sheet> Own(string name) => _tables.GetValueOrDefault($"Economy/{name}.csv")
        ?? throw new MistakeException(new Mistake($"Economy/{name}.csv", 1, 1, "The file is missing."));

    private int Rule(string name) => Own("rules").Find(row => row.Text("name") == name)?.Int("value")
        ?? throw new MistakeException(new Mistake("Economy/rules.csv", 1, 1, $"There is no rule \"{name}\"."));

    private Sheet Find(string table, string title, int value, Sheet asker)
        => _tables[table].Find(row => row.Int(title) == value) ?? throw asker.Error($"{table} has no {title} {value}.");

    /// <summary>
    /// The players whom a cell names, who must be as many as the row's size says, less those who are chosen elsewhere.
    /// </summary>
    private List<Sheet> Team(Sheet row, string title, int chosen = 0)
        => row.Ints(title).Count == row.Int("size") - chosen
            ? row.Ints(title).ConvertAll(id => Find(Roster, "id", id, row))
            : throw row.Error($"\"{title}\" must name {row.Int("size") - chosen} characters.");

    /// <summary>
    /// Levels count up from 1, and their experience from 0: else some amount of it would have no level.
    /// </summary>
    private List<Sheet> Levels(string name)
    {
        List<Sheet> rows = Own(name);
        foreach ((int i, Sheet row) in rows.Index())
        {
            if (row.Int("level") != i + 1 || (i == 0 ? row.Int("exp") != 0 : row.Int("exp") <= rows[i - 1].Int("exp")))
            {
                throw row.Error("Levels count up from 1, and their experience rises from 0.");
            }
        }

        return rows;
    }
}
