/// <summary>The rewards of the first choice of a character. Nothing reads them yet.</summary>
public static partial class KoFirstSelectGuide
{
    /// <summary>Reads them.</summary>
    public static void LoadGuideRewardData() => Log.WarnOnce("KoFirstSelectGuide reads nothing yet.");

    /// <summary>Forgets them.</summary>
    public static void ClearAll()
    {
    }
}
