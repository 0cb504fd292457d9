/// <summary>The habits with which the computer plays each character, as the back end sends them.</summary>
public sealed class AIAttributeCSVReader
{
    public readonly List<AIAttributeData> aiAttributeList = [];

    public static AIAttributeCSVReader instance { get; } = new();

    /// <summary>Adds the rows of a table behind those that are known, which therefore go first.</summary>
    public void ReadAIAttributeData(string table)
    {
        foreach (LobbyRow row in LobbyTable.Rows("the computer's habits", table, 1))
        {
            aiAttributeList.Add(AIAttributeData.Read(row));
        }
    }

    public AIAttributeData? GetAttributeListByID(int id, int hard)
        => aiAttributeList.Find(row => row.id == id && row.hard == hard);
}
