/*
 * Turns a mesh into bytes and back: three counts, then seven blocks copied straight out of and
 * into the lists' memory. Nothing in the stream names or separates the blocks, so writing and
 * reading must keep the same order. The blocks mirror the memory layout of their element types, so
 * changing the fields of such a type changes the format.
 */
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>How a mesh lies in an asset: counts first, then one block a kind of value.</summary>
public static class MeshFormat
{
    private const int MaxVertices = 1 << 20;

    /// <summary>Adds a mesh to an asset.</summary>
    public static void Write(BinaryWriter writer, MeshData mesh)
    {
        // Stands for the first five lists, whose own lengths are not written: they must be equal,
        // or the reader takes later blocks from the wrong place.
        writer.Write(mesh.Positions.Count);
        writer.Write(mesh.Skin.Count);
        writer.Write(mesh.Triangles.Count);
        WriteBlock(writer, mesh.Positions);
        WriteBlock(writer, mesh.Normals);
        WriteBlock(writer, mesh.TexCoords);
        WriteBlock(writer, mesh.Masks);
        WriteBlock(writer, mesh.Colors);
        WriteBlock(writer, mesh.Skin);
        WriteBlock(writer, mesh.Triangles);
    }

    /// <summary>Takes a mesh out of an asset, or throws an <see cref="InvalidDataException"/>.</summary>
    public static MeshData Read(BinaryReader reader)
    {
        int vertices = Count(reader, MaxVertices);
        int bound = Count(reader, vertices);
        int corners = Count(reader, 6 * MaxVertices);
        MeshData mesh = new();
        ReadBlock(reader, mesh.Positions, vertices);
        ReadBlock(reader, mesh.Normals, vertices);
        ReadBlock(reader, mesh.TexCoords, vertices);
        ReadBlock(reader, mesh.Masks, vertices);
        ReadBlock(reader, mesh.Colors, vertices);
        ReadBlock(reader, mesh.Skin, bound);
        ReadBlock(reader, mesh.Triangles, corners);
        foreach (int corner in mesh.Triangles)
        {
            if ((uint)corner >= (uint)vertices)
            {
                throw new InvalidDataException($"A triangle has corner {corner} of {vertices}.");
            }
        }

        return mesh;
    }

    private static int Count(BinaryReader reader, int most)
    {
        int count = reader.ReadInt32();
        // Seen as unsigned, a negative count becomes huge, so one comparison refuses both ends: -1
        // turns into 4294967295.
        return (uint)count <= (uint)most ? count : throw new InvalidDataException($"A mesh cannot hold {count} parts.");
    }

    private static void WriteBlock<T>(BinaryWriter writer, List<T> items)
        where T : unmanaged
        => writer.Write(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(items)));

    private static void ReadBlock<T>(BinaryReader reader, List<T> items, int count)
        where T : unmanaged
    {
        CollectionsMarshal.SetCount(items, count);
        // Overwrites whatever SetCount exposed, and throws if the stream ends before the list is
        // full.
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(items)));
    }
}
