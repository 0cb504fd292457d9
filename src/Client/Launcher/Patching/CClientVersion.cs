namespace Zanra.Engine;

/// <summary>The version of this build.</summary>
public static class CClientVersion
{
    /// <summary>In place of a number: the patcher does not run at all.</summary>
    public const string Development = "DevelopmentBuild";

    public static string g_VersionInfo = "41438";

    public static bool IsDevelopment => g_VersionInfo == Development;
}
