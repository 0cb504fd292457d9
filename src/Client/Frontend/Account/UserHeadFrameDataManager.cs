/// <summary>The frames around heads. Nothing reads them yet.</summary>
public static partial class UserHeadFrameDataManager
{
    /// <summary>Reads them.</summary>
    public static void LoadHeadFrameData() => Log.WarnOnce("UserHeadFrameDataManager reads nothing yet.");
}
