/// <summary>The attributes of each position. Nothing reads them yet.</summary>
public static partial class HeroDataManager
{
    /// <summary>Reads them.</summary>
    public static void Load() => Log.WarnOnce("HeroDataManager reads nothing yet.");

    /// <summary>Forgets them.</summary>
    public static void ClearAll()
    {
    }
}
