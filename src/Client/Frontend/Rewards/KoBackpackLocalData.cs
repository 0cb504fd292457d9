/// <summary>Reads the things that can lie in the bag.</summary>
public static class KoBackpackLocalData
{
    private const string Table = "ch_items.csv";

    public static void LoadData()
    {
        // The rows are appended to a shared list, so without this a second load would hold each
        // item twice.
        ClearAll();
        LobbyTable.Load(Table, text => PublicGameData.bpdataList.AddRange(
            LobbyTable.Rows(Table, text, 2).Where(row => !row.IsRemark).Select(Read)));
    }

    public static void ClearAll() => PublicGameData.bpdataList.Clear();

    /// <summary>
    /// Column 5 numbers three texts at once: 12 there makes the name toolsName_12 and the use
    /// toolsUse_12.
    /// </summary>
    private static BackPackData Read(LobbyRow row) => new(row.Int(1), row.Int(2), row.Int(3), row.Int(4))
    {
        id = row.Int(0),
        nameid = row.Int(5),
        desid = row.Int(5),
        useid = row.Int(5),
        icon = row.Text(6),
        sell = row.Int(7),
    };
}
