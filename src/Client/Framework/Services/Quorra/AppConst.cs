namespace Quorra;

/// <summary>What the framework goes by; scripts may set some of it.</summary>
public static class AppConst
{
    public const string AppName = "Quorra";

    /// <summary>Whether the client looks for newer resources.</summary>
    public static bool UpdateMode;

    /// <summary>Where newer resources lie; ends with a slash.</summary>
    public static string WebUrl = "";

    /// <summary>Whom the scripts' connection talks to.</summary>
    public static string SocketAddress = "";
    public static int SocketPort;
}
