using System.Reflection;

namespace Sideline;

/// <summary>Where the running engine keeps what it writes and finds what it was shipped with.</summary>
public static class Folders
{
    /// <inheritdoc cref="Engine.DataFolder"/>
    public static string Data => Engine.Current.DataFolder;

    /// <inheritdoc cref="Engine.CacheFolder"/>
    public static string Cache => Engine.Current.CacheFolder;

    /// <inheritdoc cref="Engine.ContentFolder"/>
    public static string Content => Engine.Current.ContentFolder;

    /// <summary>
    /// Where a program keeps what its player did. The environment variable SIDELINE_HOME moves it, so that trials
    /// and players never meet.
    /// </summary>
    public static string OfPlayer()
    {
        if (Environment.GetEnvironmentVariable("SIDELINE_HOME") is { Length: > 0 } home)
        {
            return Path.GetFullPath(home);
        }

        string all = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        return Path.Combine(all, Assembly.GetEntryAssembly()?.GetName().Name ?? nameof(Sideline));
    }

    /// <summary>The bundles beside the program, or in the build folder above it while it is being developed.</summary>
    internal static string FindContent()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "bundles");
        for (DirectoryInfo? place = new(AppContext.BaseDirectory); place is not null && !Directory.Exists(beside);
            place = place.Parent)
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
