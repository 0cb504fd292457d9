/// <summary>The things that a player can own.</summary>
[StandIn("There is no table of items.")]
public static partial class KoBackpackLocalData
{
    public static void LoadData() => Log.WarnOnce("KoBackpackLocalData reads nothing yet.");

    public static void ClearAll()
    {
    }
}
