namespace Zanra.Engine;

/// <summary>
/// How scripts make an address of a path. The program itself asks <see cref="Sideline.WebRequest.Shipped"/>.
/// </summary>
public static class PluginCommonInfo
{
    public const string WWW_PREFIX = "";
    public const string WWW_LOCAL_PREFIX = "file://";
}
