/// <summary>Levels and experience. Nothing reads them yet.</summary>
public static partial class ExpDataManager
{
    /// <summary>Reads them.</summary>
    public static void LoadData() => Log.WarnOnce("ExpDataManager reads nothing yet.");

    /// <summary>Forgets them.</summary>
    public static void ClearAll()
    {
    }
}
