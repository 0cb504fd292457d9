using System.Collections.Concurrent;
using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace Sideline;

/// <summary>
/// Reads bundle files and checks them, on any thread. Their content stays in the files, but for those of one folder that a
/// process may keep if it plays one game after another: reading and checking them again would be most of each game's start.
/// </summary>
public static class BundleMemory
{
    private static readonly ConcurrentDictionary<string, (byte[] Header, List<BundleItem> Items)> s_kept = [];

    /// <summary>The folder whose bundles are kept; none unless somebody names one.</summary>
    public static string? Folder { get; set; }

    /// <summary>Whether a file may be kept, so that reading it ahead would save nothing.</summary>
    internal static bool Keeps(string file) => Folder is not null && file.StartsWith(Folder, StringComparison.Ordinal);

    /// <summary>
    /// The items of a checked bundle file: read anew, or kept if the file still begins with the same header, which holds
    /// the body's hash.
    /// </summary>
    internal static List<BundleItem> Read(string file)
    {
        // Whoever renews a bundle puts another file in its place: this one stays as it is while somebody holds it.
        SafeFileHandle? handle = null;
        bool isHeld = false;
        try
        {
            handle = File.OpenHandle(file, share: FileShare.ReadWrite | FileShare.Delete);
            byte[] header = new byte[BundleFormat.HeaderLength];
            int start = RandomAccess.Read(handle, header, 0);
            long length = RandomAccess.GetLength(handle);
            BundleFormat.CheckHeader(file, header.AsSpan(0, start), length);
            if (s_kept.TryGetValue(file, out (byte[] Header, List<BundleItem> Items) kept)
                && kept.Header.SequenceEqual(header))
            {
                return kept.Items;
            }

            if (Keeps(file))
            {
                byte[] body = GC.AllocateUninitializedArray<byte>(checked((int)(length - start)));
                Fill(body, handle, start);
                BundleFormat.CheckHash(file, header, SHA256.HashData(body));
                return (s_kept[file] = (header, BundleFormat.ReadItems(file, body))).Items;
            }

            using NativeBlock<byte> all = new(checked((int)(length - start)));
            Fill(all.Items, handle, start);
            BundleFormat.CheckHash(file, header, SHA256.HashData(all.Items));
            List<BundleItem> items = BundleFormat.ReadItems(
                file, all.Open(), (path, kind, place, size) => new BundleItem(path, kind, handle, start + place, size));
            isHeld = items.Count > 0;
            return items;
        }
        catch (Exception error) when (error is not BundleException)
        {
            throw new BundleException(file, $"cannot be read: {error.Message}", error);
        }
        finally
        {
            if (!isHeld)
            {
                handle?.Dispose();
            }
        }
    }

    /// <summary>Reads as many bytes as there is room for, from a place of a file on.</summary>
    internal static void Fill(Span<byte> room, SafeFileHandle file, long start)
    {
        while (room.Length > 0)
        {
            int read = RandomAccess.Read(file, room, start);
            if (read == 0)
            {
                throw new EndOfStreamException("It became shorter meanwhile.");
            }

            room = room[read..];
            start += read;
        }
    }
}
