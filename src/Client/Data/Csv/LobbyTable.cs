using Tables;

/// <summary>Fetches the lobby's own tables and texts, and walks through their rows.</summary>
public static class LobbyTable
{
    private const string Bundle = "text";

    /// <summary>Hands over the text of a table in the lobby's folder of tables, unless there is none.</summary>
    public static void Load(string name, Action<string> read) => LoadAt($"assets/zanralobby/text/tables/{name}", read);

    /// <summary>Hands over a file of the lobby's folder of texts, unless there is none.</summary>
    public static void LoadText(string name, Action<string> read)
        => LoadAt($"assets/zanralobby/text/text/{name}", read);

    /// <summary>The rows after the titles; empty lines are passed over.</summary>
    /// <param name="name">Whom to name when a cell is wrong.</param>
    /// <param name="text">The table.</param>
    /// <param name="titleRows">How many rows at its top hold no data.</param>
    public static IEnumerable<LobbyRow> Rows(string name, string text, int titleRows)
    {
        CsvReader csv = new(text.TrimStart('\uFEFF'));
        for (int row = 0; csv.Read(); row++)
        {
            if (row >= titleRows && csv.Count > 0)
            {
                string[] cells = new string[csv.Count];
                for (int i = 0; i < cells.Length; i++)
                {
                    cells[i] = csv[i].ToString();
                }

                yield return new LobbyRow(name, csv.Line, cells);
            }
        }
    }

    private static void LoadAt(string path, Action<string> read) => AssetBundleLoader.LoadTextAsset(
        Bundle, path, texts =>
    {
        if (texts.Count > 0)
        {
            read(texts[0].Text);
        }
    });
}
