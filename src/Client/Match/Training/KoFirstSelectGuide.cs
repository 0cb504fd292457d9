/// <summary>The rewards of the first choice of a character.</summary>
[StandIn("The rewards of the first choice of a character are not read.")]
public static partial class KoFirstSelectGuide
{
    public static void LoadGuideRewardData() => Log.WarnOnce("KoFirstSelectGuide reads nothing yet.");

    public static void ClearAll()
    {
    }
}
