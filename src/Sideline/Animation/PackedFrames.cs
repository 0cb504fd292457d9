/*
 * Stores a clip's poses as rows of shorts of equal length and blends neighbouring rows back into
 * poses. Pack writes the numbers in one fixed order, and the sampling methods find them again
 * through offsets that follow from the bone count, so writer and offsets must change together.
 * Each sampling method takes a frame and a fraction toward the next one. The bytes sit behind a
 * Lazy, which the first read resolves.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>
/// Poses as 16-bit numbers, one after the other: a quarter of the size of full ones, exact to an eighth of a
/// millimetre. A frame holds the bones' turns, the hips, the goals of the limbs, the prop, and the contacts. Most clips
/// are never played: their frames are fetched for the first pose.
/// </summary>
internal sealed class PackedFrames
{
    /// <summary>
    /// Maps -1 to 1 onto -32767 to 32767, for quaternion components and for shares such as contact.
    /// </summary>
    private const float TurnUnit = 1f / short.MaxValue;
    /// <summary>
    /// In metres, so a coordinate reaches about 4.096 either way from the root; Pack clamps what
    /// lies beyond.
    /// </summary>
    private const float PlaceUnit = 1f / 8000;
    private const int GoalSize = 7;
    /// <summary>
    /// Hips 3, four goals of 7, prop 3, its control 1 and two contacts: 37 numbers after the turns.
    /// </summary>
    private const int TailSize = 3 + Skeleton.LimbCount * GoalSize + 3 + 1 + 2;

    private readonly Lazy<ReadOnlyMemory<byte>> _bytes;
    private readonly int _bones;
    private readonly int _size;

    public PackedFrames(Lazy<ReadOnlyMemory<byte>> bytes, int bones)
    {
        _bytes = bytes;
        _bones = bones;
        _size = SizeOf(bones);
    }

    public ReadOnlyMemory<byte> Bytes => _bytes.Value;

    public int BoneCount => _bones;

    /// <summary>
    /// Offsets count shorts within a frame, not bytes. With 2 bones the hips start at 8, the goals
    /// at 11 and the prop at 39; control and contacts end the frame at 45, which is SizeOf(2).
    /// </summary>
    private int HipsPlace => 4 * _bones;

    private int GoalsPlace => HipsPlace + 3;

    private int PropPlace => GoalsPlace + Skeleton.LimbCount * GoalSize;

    private ReadOnlySpan<short> Numbers => MemoryMarshal.Cast<byte, short>(Bytes.Span);

    /// <summary>How many 16-bit numbers one frame takes.</summary>
    public static int SizeOf(int bones) => 4 * bones + TailSize;

    /// <summary>
    /// Needs at least one pose, and the first one's bone count sets the row length for all: a pose
    /// with another count would shift everything after it.
    /// </summary>
    public static PackedFrames Pack(IReadOnlyList<Pose> poses)
    {
        int bones = poses[0].Rotations.Length;
        short[] numbers = new short[poses.Count * SizeOf(bones)];
        int place = 0;
        foreach (Pose pose in poses)
        {
            foreach (Quaternion rotation in pose.Rotations)
            {
                PackTurn(rotation, numbers, ref place);
            }

            PackPlace(pose.Hips, numbers, ref place);
            foreach (LimbGoal goal in pose.Goals)
            {
                PackPlace(goal.Position, numbers, ref place);
                PackTurn(goal.Rotation, numbers, ref place);
            }

            PackPlace(pose.Prop, numbers, ref place);
            numbers[place++] = Pack(pose.PropControl, TurnUnit);
            numbers[place++] = Pack(pose.Contact[0], TurnUnit);
            numbers[place++] = Pack(pose.Contact[1], TurnUnit);
        }

        // This Lazy is given its value, so nothing is left to fetch.
        return new PackedFrames(new(MemoryMarshal.AsBytes(numbers.AsSpan()).ToArray()), bones);
    }

    /// <summary>
    /// Frame + 1 is read even when the fraction is 0, so the last frame that can be asked for is
    /// the one before the final row; beyond it Slice throws. The result is overwritten and needs
    /// room for this many bones.
    /// </summary>
    public void Sample(int frame, float fraction, Pose result)
    {
        ReadOnlySpan<short> a = Frame(frame);
        ReadOnlySpan<short> b = Frame(frame + 1);
        for (int bone = 0; bone < _bones; bone++)
        {
            result.Rotations[bone] = TurnAt(a, b, 4 * bone, fraction);
        }

        result.Hips = PlaceAt(a, b, HipsPlace, fraction);
        for (int limb = 0; limb < Skeleton.LimbCount; limb++)
        {
            result.Goals[limb] = GoalAt(a, b, limb, fraction);
        }

        result.Prop = PlaceAt(a, b, PropPlace, fraction);
        result.PropControl = ShareAt(a, b, PropPlace + 3, fraction);
        result.Contact[0] = ShareAt(a, b, PropPlace + 4, fraction);
        result.Contact[1] = ShareAt(a, b, PropPlace + 5, fraction);
    }

    public LimbGoal SampleGoal(int limb, int frame, float fraction)
        => GoalAt(Frame(frame), Frame(frame + 1), limb, fraction);

    /// <summary>
    /// Must read the same offsets as Sample, or a prop asked for alone would part from the one in
    /// the whole pose.
    /// </summary>
    public HeldProp SampleHeldProp(int frame, float fraction)
    {
        ReadOnlySpan<short> a = Frame(frame);
        ReadOnlySpan<short> b = Frame(frame + 1);
        return new HeldProp(
            PlaceAt(a, b, HipsPlace, fraction), PlaceAt(a, b, PropPlace, fraction),
            ShareAt(a, b, PropPlace + 3, fraction));
    }

    /// <summary>
    /// Rounds to the nearest step and clamps before the cast, so that a large value stops at the
    /// limit instead of wrapping to the other sign. 1.25 m becomes 10000.
    /// </summary>
    private static short Pack(float value, float unit)
        => (short)Math.Clamp(MathF.Round(value / unit), short.MinValue, short.MaxValue);

    private static void PackPlace(Vector3 value, short[] numbers, ref int place)
    {
        numbers[place++] = Pack(value.X, PlaceUnit);
        numbers[place++] = Pack(value.Y, PlaceUnit);
        numbers[place++] = Pack(value.Z, PlaceUnit);
    }

    private static void PackTurn(Quaternion value, short[] numbers, ref int place)
    {
        numbers[place++] = Pack(value.X, TurnUnit);
        numbers[place++] = Pack(value.Y, TurnUnit);
        numbers[place++] = Pack(value.Z, TurnUnit);
        numbers[place++] = Pack(value.W, TurnUnit);
    }

    private static Vector3 PlaceAt(ReadOnlySpan<short> a, ReadOnlySpan<short> b, int at, float fraction)
        => PlaceUnit * Vector3.Lerp(
        new Vector3(a[at], a[at + 1], a[at + 2]),
        new Vector3(b[at], b[at + 1], b[at + 2]),
        fraction);

    /// <summary>
    /// The shorts need no scaling by TurnUnit, because Quaternion.Lerp normalizes its result. It
    /// also takes the shorter way when the two quaternions have opposite signs.
    /// </summary>
    private static Quaternion TurnAt(ReadOnlySpan<short> a, ReadOnlySpan<short> b, int at, float fraction)
        => Quaternion.Lerp(
        new Quaternion(a[at], a[at + 1], a[at + 2], a[at + 3]),
        new Quaternion(b[at], b[at + 1], b[at + 2], b[at + 3]),
        fraction);

    private static float ShareAt(ReadOnlySpan<short> a, ReadOnlySpan<short> b, int at, float fraction)
        => float.Lerp(a[at], b[at], fraction) * TurnUnit;

    private LimbGoal GoalAt(ReadOnlySpan<short> a, ReadOnlySpan<short> b, int limb, float fraction)
    {
        int at = GoalsPlace + limb * GoalSize;
        return new LimbGoal(PlaceAt(a, b, at, fraction), TurnAt(a, b, at + 3, fraction));
    }

    /// <summary>
    /// Row n starts at n times the row length: with 2 bones, frame 3 covers the shorts 135 to 179.
    /// </summary>
    private ReadOnlySpan<short> Frame(int frame) => Numbers.Slice(frame * _size, _size);
}
