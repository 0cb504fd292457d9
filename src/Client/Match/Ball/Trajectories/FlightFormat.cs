/*
 * Turns a BallAnimation into bytes and back, with a small head in front and the curves at the end,
 * so that a flight can be listed before its path is decoded. Write sets the order of the bytes,
 * and the reading methods follow it step by step, so a change on one side needs its twin on the
 * other. Read walks only the head and leaves two places in the flight through SetPacked. From
 * those places BallAnimation later calls ReadMoments and ReadCurves, when its events or curves are
 * first asked for.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Sideline;

namespace Zanra;

/// <summary>
/// A recorded flight as it lies in a bundle. Its curves and moments are most of it, and of thousands of flights a match
/// plays a few dozen: they are read when a flight is first followed. Places are whole millimetres, times whole
/// milliseconds.
/// </summary>
public sealed class FlightFormat : IAssetReader
{
    /// <summary>What a bundle calls flights.</summary>
    public const string AssetKind = "flight";

    /// <summary>
    /// Scales positions and also the times of all three curves, so a change here moves both.
    /// </summary>
    private const float Unit = 0.001f;
    /// <summary>
    /// Spreads a quaternion component from -1 to 1 over -32767 to 32767; a larger one would not fit
    /// the short that WriteTurns casts to.
    /// </summary>
    private const float TurnUnit = 1f / short.MaxValue;
    private const float PushUnit = 0.1f;

    // Thousands of flights name the same few moments.
    private static readonly string[] s_moments =
    [
        BallAnimation.Event.GoalIn, BallAnimation.Event.RimCollision, BallAnimation.Event.BackboardCollision,
        BallAnimation.Event.GroundCollision, BallAnimation.Event.Rebound, BallAnimation.Event.Looseball,
        BallAnimation.Event.Alleyoop, BallAnimation.Event.ButtonCheck,
    ];

    /// <inheritdoc/>
    public string Kind => AssetKind;

    /// <inheritdoc/>
    public Type Type => typeof(BallAnimation);

    /// <inheritdoc/>
    public IAsset Read(BundleItem item, IAssetSource assets) => Read(item);

    /// <summary>The flight as an asset.</summary>
    public static byte[] Write(BallAnimation flight)
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream, Encoding.UTF8);
        // Type, level, the counts and a cell's group and index get one byte each, so they have to
        // lie between 0 and 255.
        writer.Write((byte)flight.type);
        writer.Write((byte)flight.level);
        writer.Write(flight.shootArcYaw);
        writer.Write(flight.shootArcAngle);
        writer.Write(flight.shootArcRadiusMin);
        writer.Write(flight.shootArcRadiusMax);
        writer.Write(flight.goalInPercentMin);
        writer.Write(flight.goalInPercentMax);
        writer.Write((byte)flight.events.Count);
        foreach (BallAnimation.Event moment in flight.events)
        {
            writer.Write(moment.time);
            // BinaryWriter puts the length in UTF-8 bytes before the name. That prefix is a single
            // byte only up to 127, and TakeMoment reads just one, so names must stay within that.
            writer.Write(moment.name);
        }

        writer.Write((byte)flight.group.Length);
        foreach (Stage.GroupStruct cell in flight.group)
        {
            writer.Write((byte)cell.group);
            writer.Write((byte)cell.index);
            writer.Write(cell.percent);
        }

        // The curves come last because ReadCurves is given everything from their place to the end
        // of the item. A flight that is still packed decodes them when asked here, so it can be
        // written again.
        WriteCurve(writer, flight.positionCurve, Unit);
        WriteTurns(writer, flight.rotationCurve);
        WriteCurve(writer, flight.netPushCurve, PushUnit);
        return stream.ToArray();
    }

    /// <summary>Reads a flight, which has its name from its path.</summary>
    public static BallAnimation Read(BundleItem item)
    {
        try
        {
            return ReadHead(item);
        }
        catch (ArgumentException error)
        {
            // A head that ends too early makes Take or a slice throw ArgumentOutOfRangeException,
            // which is an ArgumentException; here it gains the item's path. Moments and curves are
            // decoded later, outside this try.
            throw new InvalidDataException($"{item.Path} is no recorded flight.", error);
        }
    }

    internal static void ReadCurves(ReadOnlyMemory<byte> bytes, BallAnimation into)
    {
        using BinaryReader reader = bytes.OpenReader();
        into.positionCurve = ReadCurve(reader, Unit);
        into.rotationCurve = ReadTurns(reader);
        into.netPushCurve = ReadCurve(reader, PushUnit);
    }

    /// <summary>
    /// The span runs on to the curves, so the court cells lie in it behind the moments; the count
    /// ends the loop before them.
    /// </summary>
    internal static List<BallAnimation.Event> ReadMoments(ReadOnlySpan<byte> rest)
    {
        int count = Take<byte>(ref rest);
        List<BallAnimation.Event> moments = new(count);
        while (moments.Count < count)
        {
            moments.Add(new BallAnimation.Event(Take<float>(ref rest), NameOf(TakeMoment(ref rest))));
        }

        return moments;
    }

    private static BallAnimation ReadHead(BundleItem item)
    {
        // Every match reads thousands of these heads: a stream for each would be most of the work.
        ReadOnlySpan<byte> rest = item.Bytes.Span;
        // An initializer assigns from top to bottom and each Take moves the rest on, so the order
        // of these lines is the byte layout.
        BallAnimation flight = new()
        {
            name = Path.GetFileNameWithoutExtension(item.Path),
            type = (BallBehaviour.Type)Take<byte>(ref rest),
            level = Take<byte>(ref rest),
            shootArcYaw = Take<float>(ref rest),
            shootArcAngle = Take<float>(ref rest),
            shootArcRadiusMin = Take<float>(ref rest),
            shootArcRadiusMax = Take<float>(ref rest),
            goalInPercentMin = Take<float>(ref rest),
            goalInPercentMax = Take<float>(ref rest),
        };
        // The bytes taken so far give the place of the moment count: two bytes and six floats make
        // 26. It must not be 0, which BallAnimation.events takes to mean that nothing is packed.
        int moments = item.Length - rest.Length;
        bool isGoal = false;
        for (int left = Take<byte>(ref rest); left > 0; left--)
        {
            Take<float>(ref rest);
            // The |= calls TakeMoment even after a goal was found. A short-circuiting || would
            // leave later names untaken and shift all that follows.
            isGoal |= Ascii.Equals(TakeMoment(ref rest), BallAnimation.Event.GoalIn);
        }

        flight.group = new Stage.GroupStruct[Take<byte>(ref rest)];
        for (int i = 0; i < flight.group.Length; i++)
        {
            flight.group[i] = new Stage.GroupStruct
            {
                group = (Stage.Group)Take<byte>(ref rest),
                index = Take<byte>(ref rest),
                percent = Take<float>(ref rest),
            };
        }

        // With the cells taken, the curves come next. Without moments and with one cell of six
        // bytes they start at 26 + 1 + 1 + 6 = 34.
        flight.SetPacked(item, moments, item.Length - rest.Length, isGoal);
        return flight;
    }

    private static T Take<T>(ref ReadOnlySpan<byte> rest)
        where T : unmanaged
    {
        // Uses the machine's byte order, which agrees with BinaryWriter's on little-endian
        // machines.
        T value = MemoryMarshal.Read<T>(rest);
        rest = rest[Unsafe.SizeOf<T>()..];
        return value;
    }

    private static ReadOnlySpan<byte> TakeMoment(ref ReadOnlySpan<byte> rest)
    {
        int length = Take<byte>(ref rest);
        ReadOnlySpan<byte> name = rest[..length];
        rest = rest[length..];
        return name;
    }

    private static string NameOf(ReadOnlySpan<byte> name)
    {
        foreach (string moment in s_moments)
        {
            if (Ascii.Equals(name, moment))
            {
                return moment;
            }
        }

        // Interning gives equal unknown names one shared string as well.
        return string.Intern(Encoding.UTF8.GetString(name));
    }

    private static void WriteCurve(BinaryWriter writer, Vector3CurveNew curve, float unit)
    {
        // A curve without times is stored as a count of 0 and comes back with empty arrays, not
        // null.
        writer.Write((ushort)(curve.times?.Length ?? 0));
        Vector3 before = Vector3.Zero;
        float last = 0;
        for (int i = 0; i < curve.times?.Length; i++)
        {
            last = WriteStep(writer, curve.times[i], last);
            // Rounding the place and not the step keeps errors from adding up: 0.0014 and 0.0028
            // become 1 and 3, stored as steps 1 and 2.
            Vector3 place = Vector3.Round(curve.values![i] / unit);
            Vector3 step = place - before;
            before = place;
            if (i == 0)
            {
                writer.Write((int)step.X);
                writer.Write((int)step.Y);
                writer.Write((int)step.Z);
            }
            else
            {
                // Between two keys a coordinate may change by at most 32.767 m, or 3276.7 N for
                // the push; beyond that checked throws instead of wrapping.
                writer.Write(checked((short)step.X));
                writer.Write(checked((short)step.Y));
                writer.Write(checked((short)step.Z));
            }
        }
    }

    private static Vector3CurveNew ReadCurve(BinaryReader reader, float unit)
    {
        int count = reader.ReadUInt16();
        Vector3CurveNew curve = new() { times = new float[count], values = new Vector3[count] };
        int time = 0;
        Vector3 place = Vector3.Zero;
        for (int i = 0; i < count; i++)
        {
            // Whole steps are summed before scaling, so the sum itself gathers no rounding error.
            curve.times[i] = (time += reader.ReadUInt16()) * Unit;
            place += i == 0
                ? new Vector3(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32())
                : new Vector3(reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16());
            curve.values[i] = place * unit;
        }

        return curve;
    }

    private static void WriteTurns(BinaryWriter writer, QuaternionCurveNew curve)
    {
        writer.Write((ushort)(curve.times?.Length ?? 0));
        float last = 0;
        for (int i = 0; i < curve.times?.Length; i++)
        {
            last = WriteStep(writer, curve.times[i], last);
            // Turns are stored whole, not as steps. Rounding leaves their length slightly off 1,
            // which GetRotation evens out by normalizing.
            Vector4 turn = Vector4.Round(curve.values![i] / TurnUnit);
            writer.Write((short)turn.X);
            writer.Write((short)turn.Y);
            writer.Write((short)turn.Z);
            writer.Write((short)turn.W);
        }
    }

    private static QuaternionCurveNew ReadTurns(BinaryReader reader)
    {
        int count = reader.ReadUInt16();
        QuaternionCurveNew curve = new() { times = new float[count], values = new Vector4[count] };
        int time = 0;
        for (int i = 0; i < count; i++)
        {
            curve.times[i] = (time += reader.ReadUInt16()) * Unit;
            curve.values[i] =
                new Vector4(reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16(), reader.ReadInt16()) * TurnUnit;
        }

        return curve;
    }

    /// <summary>Writes the whole milliseconds since the key before.</summary>
    private static float WriteStep(BinaryWriter writer, float time, float last)
    {
        // Both times are rounded from the start of the flight, so 0.0334 and 0.0668 give steps of
        // 33 and 34. A time before the last one, or more than 65.535 s after it, throws.
        writer.Write(checked((ushort)(MathF.Round(time / Unit) - MathF.Round(last / Unit))));
        return time;
    }
}
