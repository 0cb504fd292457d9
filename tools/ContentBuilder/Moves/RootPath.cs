using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>The path of a move's root over the floor, and how high jumps lift the body off it.</summary>
internal sealed class RootPath(HumanSkeleton skeleton, Move move)
{
    private const float HalfGravity = 9.81f / 2;

    /// <summary>1 follows gravity; small bodies need more to reach the rim. See <see cref="HeightFit"/>.</summary>
    public float JumpScale { get; set; } = 1;

    public Placement At(float time)
    {
        if (!move.Tracks.TryGetValue(Channel.Root, out KeyTrack? track))
        {
            return default;
        }

        if (!move.Loops)
        {
            float[] values = track.At(time);
            return new Placement(new Vector3(values[0], 0, values[1]) * skeleton.Scale, values[2] * Turn.Degree);
        }

        // A loop travels at constant speed, or its feet could not stay in place from round to round.
        float[] first = track.First;
        float[] last = track.Last;
        Vector3 travel = new Vector3(last[0] - first[0], 0, last[1] - first[1]);
        Vector3 start = new Vector3(first[0], 0, first[1]);
        return new Placement((start + travel * (time / move.Length)) * skeleton.Scale, first[2] * Turn.Degree);
    }

    /// <summary>How far the body is off the floor.</summary>
    public float LiftAt(float time) => RootLiftAt(time) + HeightAt(move.Hops, time);

    /// <summary>How far the root is off the floor: only leaps that the game knows of.</summary>
    public float RootLiftAt(float time) => HeightAt(move.Jumps, time) * JumpScale;

    public bool IsInAir(float time) => LiftAt(time) > 0;

    /// <summary>Who hangs on something stays at the height he had, and falls on from there.</summary>
    private float HeightAt(List<Jump> jumps, float time)
    {
        float hung = move.Hang.End - move.Hang.Start;
        if (time > move.Hang.Start)
        {
            time = MathF.Max(move.Hang.Start, time - hung);
        }

        float height = 0;
        foreach (Jump jump in jumps)
        {
            float end = jump.End - hung;
            if (time > jump.Start && time < end)
            {
                height += HalfGravity * (time - jump.Start) * (end - time);
            }
        }

        return height;
    }
}
