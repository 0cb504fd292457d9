using System.Globalization;

namespace Quorra;

/// <summary>A file of the game's resources as a list names it.</summary>
/// <param name="Path">Where it lies below the resources' folder.</param>
/// <param name="Digest">The MD5 digest of its bytes.</param>
/// <param name="Length">How many bytes it has.</param>
public sealed record ResourceFile(string Path, string Digest, uint Length)
{
    private const int DigestLength = 32;

    /// <summary>
    /// Reads a list of lines "path|digest|length", or throws a <see cref="FormatException"/> for one that is broken or
    /// leads out of the folder.
    /// </summary>
    public static List<ResourceFile> ReadList(string text, string folder)
    {
        List<ResourceFile> files = [];
        foreach (string line in text.Split('\n'))
        {
            string[] parts = line.Split('|', StringSplitOptions.TrimEntries);
            if (parts.Length < 2)
            {
                continue;
            }

            uint length = 0;
            bool isWhole = parts.Length > 2
                && uint.TryParse(parts[2], NumberStyles.None, CultureInfo.InvariantCulture, out length)
                && parts[1].Length == DigestLength
                && LiesIn(folder, parts[0]);
            files.Add(isWhole
                ? new ResourceFile(parts[0], parts[1].ToLowerInvariant(), length)
                : throw new FormatException($"The list of resources has the broken line \"{line.Trim()}\"."));
        }

        return files;
    }

    /// <summary>Whether a path leads to a place inside a folder and not out of it.</summary>
    public static bool LiesIn(string folder, string path)
    {
        string root = System.IO.Path.GetFullPath(folder + "/");
        return path.Length > 0
            && System.IO.Path.GetFullPath(System.IO.Path.Combine(root, path))
                .StartsWith(root, StringComparison.Ordinal);
    }

    /// <summary>Whether a copy is the one that the list means.</summary>
    public bool IsSame(string file) => File.Exists(file) && Util.md5file(file) == Digest;
}
