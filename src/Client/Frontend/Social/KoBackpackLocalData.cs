/// <summary>The things that a player can own. Nothing reads them yet.</summary>
[StandIn("There is no table of items.")]
public static partial class KoBackpackLocalData
{
    /// <summary>Reads them.</summary>
    public static void LoadData() => Log.WarnOnce("KoBackpackLocalData reads nothing yet.");

    /// <summary>Forgets them.</summary>
    public static void ClearAll()
    {
    }
}
