/// <summary>The ranks of the ladder. Nothing reads them yet.</summary>
public static partial class DivisionDataManager
{
    /// <summary>Reads them.</summary>
    public static void LoadDivisionData() => Log.WarnOnce("DivisionDataManager reads nothing yet.");

    /// <summary>Forgets them.</summary>
    public static void ClearAll()
    {
    }
}
