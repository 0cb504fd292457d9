using System.Globalization;

namespace BackEnd;

/// <summary>
/// A file of content/Economy: a line of titles, then cells that end at "," with lists that part at "|".
/// </summary>
public sealed class Table
{
    /// <summary>The back end knows nobody's looks: no body and no height stands in its tables.</summary>
    private static readonly RosterTables s_roster
        = new(Embedded.Text(RosterTables.Roster), Embedded.Text(RosterTables.Prices));

    internal Table(string resource)
    {
        string written = Embedded.Text(resource);
        Text = s_roster.TableOf(resource) is { } table ? s_roster.Complete(table, written) : written;
        string[][] lines = [.. Text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => line.Split(','))];
        Rows = [.. lines.Skip(1).Select(cells => new Row(lines[0].Zip(cells).ToDictionary()))];
    }

    /// <summary>The whole file.</summary>
    public string Text { get; }

    public IReadOnlyList<Row> Rows { get; }

    /// <summary>Reads "NAME.csv". Keep the table in a static field.</summary>
    public static Table Of(string name) => new($"Economy/{name}.csv");

    /// <summary>The models, one for each look of a character: a table of the game, with prices of its own form.</summary>
    public static Table OfLooks() => new("Tables/character.csv");

    /// <summary>The special moves, one for each character: a table of the match.</summary>
    public static Table OfSpecialMoves() => new("Tables/vimor.csv");

    /// <summary>The characters, with their positions.</summary>
    public static Table OfPlayers() => new(RosterTables.Roster);

    /// <summary>The first row with this number in a column, or none.</summary>
    public Row? Find(string column, int value) => Rows.FirstOrDefault(row => row.Number(column) == value);

    public sealed class Row(Dictionary<string, string> cells)
    {
        public string Text(string column) => cells[column];

        public int Number(string column) => int.Parse(cells[column], CultureInfo.InvariantCulture);

        public int[] Numbers(string column) => Split(cells[column], '|');

        /// <summary>A list of rewards.</summary>
        internal List<Reward> Rewards(string column) => Reward.List(cells[column]);

        /// <summary>A list whose items are numbers that part at ":".</summary>
        public int[][] Items(string column) => [.. cells[column].Split('|').Select(item => Split(item, ':'))];

        private static int[] Split(string text, char mark)
            => [.. text.Split(mark, StringSplitOptions.RemoveEmptyEntries)
            .Select(item => int.Parse(item, CultureInfo.InvariantCulture))];
    }
}
