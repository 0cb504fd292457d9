using System.Globalization;

/// <summary>A player's line in the roster, and the body that his look gives him.</summary>
internal sealed class RosterPlayer
{
    /// <summary>The last level that a player can reach.</summary>
    public const int LastLevel = 100;

    /// <summary>The ratings, in the order in which tables number them from 1.</summary>
    public static readonly string[] RatingNames =
    [
        "dunknLayup", "near", "middle", "threepoint", "steal", "block", "rebound",
        "power", "dribble", "pass", "jump", "run", "vimorGauge", "vimorRecovery",
    ];

    private static readonly int s_run = Array.IndexOf(RatingNames, "run");

    private readonly Dictionary<string, string> _cells;
    private readonly int[] _ratings;

    /// <exception cref="RosterException">A cell holds no number or name, or his look has no body or height.</exception>
    private RosterPlayer(int line, Dictionary<string, string> cells, string? look)
    {
        (Line, _cells) = (line, cells);
        Id = Number("id");
        if (!Name.All(char.IsAsciiLetter))
        {
            throw Wrong($"\"{Name}\" is no name: files and scripts need one word of the letters A to Z.");
        }

        _ratings = [.. RatingNames.Select(Number)];
        if (look is not null)
        {
            Body = WordOf(look, "body");
            Height = (int)MathF.Round(100 * float.Parse(WordOf(look, "height"), CultureInfo.InvariantCulture));
            Effect = FindWord(look, "effect") ?? "";
        }
    }

    /// <summary>Where he stands in the roster.</summary>
    public int Line { get; }

    public int Id { get; }

    public string Name => this["name"];

    public string Position => this["position"];

    public bool IsBig => Position is "C" or "PF";

    /// <summary>What names the files of his look.</summary>
    public string File => Name.ToLowerInvariant();

    /// <summary>The model of his second look; that of the first has his own number.</summary>
    public int SecondModel => this["second look"] is { Length: > 0 } ? Number("second look") : Id + 100;

    public string Body { get; } = "";

    /// <summary>In centimetres.</summary>
    public int Height { get; }

    /// <summary>What flies round him in his second look, or nothing.</summary>
    public string Effect { get; } = "";

    public string this[string title] => _cells.GetValueOrDefault(title)
        ?? throw Wrong($"There is no column \"{title}\".");

    /// <summary>The number of his head among those that an account can show.</summary>
    public int Head => Number("head");

    /// <summary>Everybody, in the order of the roster.</summary>
    /// <param name="roster">Its text. No cell before the last two has a comma in it.</param>
    /// <param name="lookOf">Finds the look of a file's name; without it nobody has a body or a height.</param>
    /// <exception cref="RosterException">A line is wrong.</exception>
    public static List<RosterPlayer> ReadAll(string roster, Func<string, string>? lookOf = null)
    {
        string[][] lines = [.. roster.TrimStart('\uFEFF').Split('\n').Select(line => line.TrimEnd().Split(','))];
        return
        [
            .. from row in lines.Index().Skip(1)
               where row.Item.Length > 1
               select new RosterPlayer(
                   row.Index + 1, lines[0].Zip(row.Item).ToDictionary(), lookOf?.Invoke(row.Item[1].ToLowerInvariant())),
        ];
    }

    public int Number(string title) => int.TryParse(this[title], CultureInfo.InvariantCulture, out int number)
        ? number
        : throw Wrong($"\"{this[title]}\" is no {title}: it must be a whole number.");

    public string[] Items(string title) => this[title].Split('|', StringSplitOptions.RemoveEmptyEntries);

    public int Rating(string name) => _ratings[Array.IndexOf(RatingNames, name)];

    /// <summary>
    /// His ratings at a level. They grow quickly at first and then slowly: strong ones gain some 11 points, weak ones 5,
    /// running 3. They take turns, so that a new level brings something.
    /// </summary>
    public int[] RatingsAt(int level)
    {
        double grown = (1 - Math.Exp(-(level - 1) / 30.0)) / (1 - Math.Exp(-(LastLevel - 1) / 30.0));
        return [.. _ratings.Select((rating, i) =>
            rating + (int)((grown * (i == s_run ? 3 : 4 + (rating / 12.0))) + TurnOf(i)))];
    }

    public RosterException Wrong(string problem) => new(Line, problem);

    private string WordOf(string look, string key) => FindWord(look, key) ?? throw Wrong($"Looks/{File}.look has no {key}.");

    private static string? FindWord(string look, string key) => look.Split('\n')
        .FirstOrDefault(line => line.StartsWith(key + " ", StringComparison.Ordinal))?.Split(' ')[1].Trim();

    /// <summary>What is added to a rating's growth before the rest is cut off.</summary>
    private double TurnOf(int rating) => ((((rating * 5) + Id) % _ratings.Length) + 0.5) / _ratings.Length;
}
