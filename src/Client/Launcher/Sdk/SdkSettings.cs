/// <summary>The keys and ids that outside services give to a publisher. This build has none.</summary>
public static class SdkSettings
{
    /// <summary>The game's name at the maker's log service.</summary>
    public static string GameId { get; set; } = "kv27";

    public static string LogUrl { get; set; } = "";

    public static string LogKey { get; set; } = "";

    public static string QqAppId { get; set; } = "";

    public static string WeixinAppId { get; set; } = "";

    public static string AttributionKey { get; set; } = "";

    /// <summary>The name under which the game is installed.</summary>
    public static string PackageName { get; set; } = "";

    public static string StoreId { get; set; } = "";
}
