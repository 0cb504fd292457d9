/*
 * Turns a clip into bytes and back: name and timing, events, foot contacts, root placements, bone
 * count, then packed frames up to the end. Nothing in the bytes marks a field, so Write and Read
 * must keep the same order and types. Read throws on counts or sizes that don't fit, and leaves
 * the frames in the bundle item, to be fetched through a function handed to PackedFrames.
 */
using System.Numerics;
using System.Text;

namespace Sideline;

/// <summary>A clip as it lies in a bundle.</summary>
internal static class ClipFormat
{
    private const int MostBones = 250;
    /// <summary>
    /// Caps events and contacts too, since ReadCount applies it to every list.
    /// </summary>
    private const int MostFrames = 100_000;

    /// <summary>
    /// Needs one root placement for each packed frame, and at least two, or Read refuses the
    /// result. The clip's travel isn't written, because Read derives it from the first and last
    /// placement.
    /// </summary>
    public static byte[] Write(AnimationClip clip, PackedFrames frames, Placement[] root)
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream, Encoding.UTF8);
        writer.Write(clip.Name);
        writer.Write(clip.Length);
        writer.Write(clip.Loops);
        writer.Write(clip.FrameRate);
        writer.Write(clip.Events.Length);
        foreach (ClipEvent clipEvent in clip.Events)
        {
            writer.Write(clipEvent.Time);
            writer.Write(clipEvent.Message);
            writer.Write(clipEvent.Argument);
        }

        writer.Write(clip.Contacts.Length);
        foreach (FootContact contact in clip.Contacts)
        {
            writer.Write(contact.Foot);
            writer.Write(contact.Start);
            writer.Write(contact.End);
        }

        writer.Write(root.Length);
        foreach (Placement place in root)
        {
            writer.Write(place.Position.X);
            writer.Write(place.Position.Y);
            writer.Write(place.Position.Z);
            writer.Write(place.Yaw);
        }

        writer.Write(frames.BoneCount);
        writer.Write(frames.Bytes.Span);
        return stream.ToArray();
    }

    public static AnimationClip Read(BundleItem item)
    {
        using BinaryReader reader = item.Bytes.OpenReader();
        string name = reader.ReadString();
        float length = reader.ReadSingle();
        bool loops = reader.ReadBoolean();
        float frameRate = reader.ReadSingle();
        ClipEvent[] events = new ClipEvent[ReadCount(reader, 9)];
        for (int i = 0; i < events.Length; i++)
        {
            events[i] = new ClipEvent(reader.ReadSingle(), reader.ReadString(), reader.ReadString());
        }

        FootContact[] contacts = new FootContact[ReadCount(reader, 12)];
        for (int i = 0; i < contacts.Length; i++)
        {
            contacts[i] = new FootContact(reader.ReadInt32(), reader.ReadSingle(), reader.ReadSingle());
        }

        Placement[] root = new Placement[ReadCount(reader, 16)];
        for (int i = 0; i < root.Length; i++)
        {
            Vector3 position = new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
            root[i] = new Placement(position, reader.ReadSingle());
        }

        int bones = reader.ReadInt32();
        // The frames carry no length of their own: they are whatever follows the bone count, so
        // the position has to be taken right after that read.
        int place = (int)reader.BaseStream.Position;
        int size = item.Length - place;
        // The range of bones is tested first, so SizeOf only gets a count from 1 to 250.
        if (root.Length < 2 || bones is < 1 or > MostBones
            || size != root.Length * PackedFrames.SizeOf(bones) * sizeof(short))
        {
            throw new InvalidDataException(
                $"The clip \"{name}\" holds {size} bytes of frames, which fits neither its bones nor its length.");
        }

        // The function captures the item, place and size but not the reader, which is closed on
        // return. The item must therefore stay readable for as long as the frames may be asked
        // for.
        return new AnimationClip(new PackedFrames(new(() => item.Read(place, size)), bones), root)
        {
            Name = name,
            Length = length,
            Loops = loops,
            FrameRate = frameRate,
            Travel = root[0].StepTo(root[^1]),
            Events = events,
            Contacts = contacts,
        };
    }

    /// <summary>Reads a count and checks it against what is left, before memory is taken for it.</summary>
    private static int ReadCount(BinaryReader reader, int leastSize)
    {
        int count = reader.ReadInt32();
        long left = reader.BaseStream.Length - reader.BaseStream.Position;
        // With 47 bytes left, 3 placements of at least 16 bytes are refused, since they need 48.
        return count >= 0 && (long)count * leastSize <= left && count <= MostFrames
            ? count
            : throw new InvalidDataException($"A clip promises {count} entries with {left} bytes left.");
    }
}
