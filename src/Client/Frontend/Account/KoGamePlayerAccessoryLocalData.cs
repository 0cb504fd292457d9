/// <summary>The accessories. Nothing reads them yet.</summary>
public static partial class KoGamePlayerAccessoryLocalData
{
    /// <summary>Reads them.</summary>
    public static void LoadData() => Log.WarnOnce("KoGamePlayerAccessoryLocalData reads nothing yet.");
}
