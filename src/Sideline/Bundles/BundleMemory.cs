using System.Collections.Concurrent;
using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace Sideline;

/// <summary>
/// Reads bundle files and checks them, on any thread. It keeps those of one folder, for a process that plays one game
/// after another: reading and checking them again would be most of each game's start.
/// </summary>
public static class BundleMemory
{
    private static readonly ConcurrentDictionary<string, (byte[] Header, byte[] Body)> s_kept = [];

    /// <summary>The folder whose bundles are kept; none unless somebody names one.</summary>
    public static string? Folder { get; set; }

    /// <summary>Whether a file may be kept, so that reading it ahead would save nothing.</summary>
    internal static bool Keeps(string file) => Folder is not null && file.StartsWith(Folder, StringComparison.Ordinal);

    /// <summary>
    /// The checked body of a bundle file: read anew, or kept if the file still begins with the same header, which holds
    /// the body's hash.
    /// </summary>
    internal static byte[] Read(string file)
    {
        try
        {
            using SafeFileHandle handle = File.OpenHandle(file);
            byte[] header = new byte[BundleFormat.HeaderLength];
            int length = RandomAccess.Read(handle, header, 0);
            BundleFormat.CheckHeader(file, header.AsSpan(0, length), RandomAccess.GetLength(handle));
            if (s_kept.TryGetValue(file, out (byte[] Header, byte[] Body) kept) && kept.Header.SequenceEqual(header))
            {
                return kept.Body;
            }

            byte[] body = ReadBody(handle, length);
            BundleFormat.CheckHash(file, header, SHA256.HashData(body));
            if (Keeps(file))
            {
                s_kept[file] = (header, body);
            }

            return body;
        }
        catch (Exception error) when (error is not BundleException)
        {
            throw new BundleException(file, $"cannot be read: {error.Message}", error);
        }
    }

    private static byte[] ReadBody(SafeFileHandle handle, int start)
    {
        byte[] body = GC.AllocateUninitializedArray<byte>(checked((int)(RandomAccess.GetLength(handle) - start)));
        for (int read = 0; read < body.Length;)
        {
            int more = RandomAccess.Read(handle, body.AsSpan(read), start + read);
            read += more > 0 ? more : throw new EndOfStreamException("It became shorter meanwhile.");
        }

        return body;
    }
}
