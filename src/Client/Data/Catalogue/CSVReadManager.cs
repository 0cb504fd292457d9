/// <summary>The names that new players are offered. Nothing reads them yet.</summary>
public static partial class CSVReadManager
{
    /// <summary>Reads them.</summary>
    public static void LoadData() => Log.WarnOnce("CSVReadManager reads nothing yet.");
}
