/// <summary>The pages of the user agreement. Nothing reads them yet.</summary>
public static partial class UserProData
{
    /// <summary>Reads them.</summary>
    public static void Load() => Log.WarnOnce("UserProData reads nothing yet.");
}
