using System.Collections.Concurrent;

namespace Sideline;

/// <summary>
/// Keeps the bundles of one folder in memory once they were read and checked, for a process that plays one game after
/// another: reading and checking them again would be most of each game's start.
/// </summary>
public static class BundleMemory
{
    private static readonly ConcurrentDictionary<string, (byte[] Header, byte[] Body)> s_kept = [];

    /// <summary>The folder whose bundles are kept; none unless somebody names one.</summary>
    public static string? Folder { get; set; }

    /// <summary>The body of a file, if it was checked against this very header, which holds its hash.</summary>
    internal static byte[]? Find(string file, byte[] header)
        => s_kept.TryGetValue(file, out (byte[] Header, byte[] Body) kept) && kept.Header.SequenceEqual(header)
            ? kept.Body
            : null;

    internal static void Keep(string file, byte[] header, byte[] body)
    {
        if (Folder is not null && file.StartsWith(Folder, StringComparison.Ordinal))
        {
            s_kept[file] = (header, body);
        }
    }
}
