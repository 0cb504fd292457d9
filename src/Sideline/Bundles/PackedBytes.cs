using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>Reading what assets are packed into.</summary>
public static class PackedBytes
{
    /// <summary>Reads bytes from their beginning, and where they lie in an array without another copy of them.</summary>
    public static BinaryReader OpenReader(this ReadOnlyMemory<byte> bytes)
    {
        ArraySegment<byte> part = MemoryMarshal.TryGetArray(bytes, out ArraySegment<byte> own) ? own : bytes.ToArray();
        return new BinaryReader(new MemoryStream(part.Array!, part.Offset, part.Count, writable: false));
    }
}
