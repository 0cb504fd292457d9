using System.Numerics;

namespace Sideline;

/// <summary>
/// A baked motion: one pose and one place of the root a frame. The frames stay packed as they lie in the bundle;
/// sampling reads the two that it needs.
/// </summary>
public sealed class AnimationClip : IAsset
{
    /// <summary>Bundles hold clips under this kind.</summary>
    public const string AssetKind = "clip";

    private readonly PackedFrames _frames;
    private readonly Placement[] _root;

    internal AnimationClip(PackedFrames frames, Placement[] root)
    {
        _frames = frames;
        _root = root;
    }

    /// <summary>The name by which controllers know it.</summary>
    public required string Name { get; init; }

    /// <summary>Seconds from start to end at normal speed.</summary>
    public required float Length { get; init; }

    /// <summary>Whether the clip begins again at its end.</summary>
    public required bool Loops { get; init; }

    /// <summary>Frames a second.</summary>
    public required float FrameRate { get; init; }

    /// <summary>The whole way from start to end, which is what a loop adds every round.</summary>
    public required Placement Travel { get; init; }

    /// <summary>The events that the clip sends on its way, in the order of time.</summary>
    public required ClipEvent[] Events { get; init; }

    /// <summary>When which foot stands on the floor.</summary>
    public required FootContact[] Contacts { get; init; }

    /// <summary>Makes a clip out of poses that were worked out one frame after the other.</summary>
    public static AnimationClip Bake(
        string name,
        float length,
        bool loops,
        float frameRate,
        IReadOnlyList<Pose> poses,
        Placement[] root,
        ClipEvent[] events,
        FootContact[] contacts) => new(PackedFrames.Pack(poses), root)
        {
            Name = name,
            Length = length,
            Loops = loops,
            FrameRate = frameRate,
            Travel = root[0].StepTo(root[^1]),
            Events = events,
            Contacts = contacts,
        };

    /// <summary>Reads what <see cref="Write"/> wrote.</summary>
    public static AnimationClip Read(BundleItem item) => ClipFormat.Read(item);

    /// <summary>The clip as it lies in a bundle.</summary>
    public byte[] Write() => ClipFormat.Write(this, _frames, _root);

    /// <summary>The pose at a time, relative to the root.</summary>
    public void Sample(float time, Pose result)
    {
        (int frame, float fraction) = Locate(time);
        _frames.Sample(frame, fraction, result);
    }

    /// <summary>Where one limb ends at a time, without working out the rest.</summary>
    public LimbGoal SampleGoal(int limb, float time)
    {
        (int frame, float fraction) = Locate(time);
        return _frames.SampleGoal(limb, frame, fraction);
    }

    /// <summary>Where the prop is at a time, relative to the root.</summary>
    public Vector3 PropAt(float time) => HeldPropAt(time).Place;

    internal HeldProp HeldPropAt(float time)
    {
        (int frame, float fraction) = Locate(time);
        return _frames.SampleHeldProp(frame, fraction);
    }

    /// <summary>
    /// The root's place, from where the clip began; in a loop it keeps travelling from round to round.
    /// </summary>
    public Placement RootAt(float time)
    {
        (int frame, float fraction) = Locate(time);
        Placement root = Placement.Lerp(_root[frame], _root[frame + 1], fraction);
        return Loops ? root with { Position = root.Position + Travel.Position * MathF.Floor(time / Length) } : root;
    }

    /// <summary>When a message with this argument is sent for the first time, or none.</summary>
    public float? EventTime(string argument)
    {
        foreach (ClipEvent clipEvent in Events)
        {
            if (clipEvent.Argument == argument)
            {
                return clipEvent.Time;
            }
        }

        return null;
    }

    /// <summary>Adds the events after <paramref name="from"/> up to and including <paramref name="to"/>.</summary>
    internal void CollectEvents(float from, float to, List<ClipEvent> passed)
    {
        int firstRound = Loops ? (int)MathF.Floor(from / Length) : 0;
        int lastRound = Loops ? (int)MathF.Floor(to / Length) : 0;
        for (int round = firstRound; round <= lastRound; round++)
        {
            foreach (ClipEvent clipEvent in Events)
            {
                float time = clipEvent.Time + round * Length;
                if (time > from && time <= to)
                {
                    passed.Add(clipEvent);
                }
            }
        }
    }

    private (int Frame, float Fraction) Locate(float time)
    {
        time = Loops ? time - MathF.Floor(time / Length) * Length : Math.Clamp(time, 0, Length);
        float position = time * FrameRate;
        int frame = Math.Clamp((int)position, 0, _root.Length - 2);
        return (frame, Math.Clamp(position - frame, 0, 1));
    }
}
