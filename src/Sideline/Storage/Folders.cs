namespace Sideline;

/// <summary>
/// Where the program keeps what it writes and finds what it was shipped with. The environment variable
/// SIDELINE_HOME moves everything that is written elsewhere, so that tests and players never meet.
/// </summary>
public static class Folders
{
    private static string? s_persistent;
    private static string? s_temporary;
    private static string? s_content;

    /// <summary>For what a player did: settings, recordings, downloads.</summary>
    public static string Persistent
    {
        get => s_persistent ??= Made(Path.Combine(Home() ?? Default(Environment.SpecialFolder.LocalApplicationData), "data"));
        set => s_persistent = Made(value);
    }

    /// <summary>For what may vanish between two starts.</summary>
    public static string Temporary
    {
        get => s_temporary ??= Made(Path.Combine(Home() ?? Path.Combine(Path.GetTempPath(), ProgramName), "cache"));
        set => s_temporary = Made(value);
    }

    /// <summary>Where the shipped bundles lie: beside the program, or in the build folder above it.</summary>
    public static string Content
    {
        get => s_content ??= FindContent();
        set => s_content = value;
    }

    private static string ProgramName => System.Reflection.Assembly.GetEntryAssembly()?.GetName().Name ?? "Sideline";

    private static string? Home() => Environment.GetEnvironmentVariable("SIDELINE_HOME") is { Length: > 0 } home ? home : null;

    private static string Default(Environment.SpecialFolder folder)
        => Path.Combine(Environment.GetFolderPath(folder, Environment.SpecialFolderOption.Create), ProgramName);

    private static string Made(string folder) => Directory.CreateDirectory(folder).FullName;

    private static string FindContent()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "bundles");
        for (DirectoryInfo? place = new(AppContext.BaseDirectory); place is not null && !Directory.Exists(beside); place = place.Parent)
        {
            string built = Path.Combine(place.FullName, "build", "bundles");
            if (Directory.Exists(built))
            {
                return built;
            }
        }

        return beside;
    }
}
