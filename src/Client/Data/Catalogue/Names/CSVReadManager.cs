using Ko;

/// <summary>The names that new players are offered.</summary>
public sealed class CSVReadManager
{
    /// <summary>Names for every language but Chinese, and what is put before them.</summary>
    public List<string> userNameTable = [];
    public List<string> userFirstNameTable = [];
    public List<string> ChineseFirstNameTable = [];
    public List<string> ChineseSecondNameTable = [];

    /// <summary>Called when a table has been read.</summary>
    public Action? Call;

    public static CSVReadManager instance { get; } = new();

    /// <summary>Reads the names of the player's language.</summary>
    public void LoadData(Action? call = null)
    {
        Call = call;
        if (LocalUserData.language == Language.CHN)
        {
            ChineseFirstNameTable = [];
            ChineseSecondNameTable = [];
            LobbyTable.Load("CHUserName.csv", ReadChinese);
        }
        else
        {
            (userNameTable, userFirstNameTable) = ([], []);
            AssetBundleLoader.LoadTextAsset(
                "text", "assets/zanralobby/text/tables/UserName.csv",
                texts => ReadWhole(texts.FirstOrDefault()?.Text ?? ""));
        }
    }

    private static void AddOnce(List<string> names, string name)
    {
        if (name.Length > 0 && !names.Contains(name))
        {
            names.Add(name);
        }
    }

    private void ReadWhole(string table)
    {
        foreach (LobbyRow row in LobbyTable.Rows("UserName.csv", table, 1))
        {
            AddOnce(userNameTable, row.Text(2));
            AddOnce(userFirstNameTable, row.Text(3));
        }

        Call?.Invoke();
    }

    private void ReadChinese(string table)
    {
        foreach (LobbyRow row in LobbyTable.Rows("CHUserName.csv", table, 1))
        {
            // The row's number is not used, but one that is none shows that the columns have slipped.
            _ = row.Text(0).Length == 0 ? 0 : row.Int(0);
            AddOnce(ChineseSecondNameTable, row.Text(1));
            AddOnce(ChineseFirstNameTable, row.Text(2));
        }

        Call?.Invoke();
    }
}
