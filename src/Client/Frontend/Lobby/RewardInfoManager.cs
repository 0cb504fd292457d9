/// <summary>The boxes of rewards. Nothing reads them yet.</summary>
public static partial class RewardInfoManager
{
    /// <summary>Reads them.</summary>
    public static void LoadRewardBoxData() => Log.WarnOnce("RewardInfoManager reads nothing yet.");

    /// <summary>Forgets them.</summary>
    public static void ClearAll()
    {
    }
}
