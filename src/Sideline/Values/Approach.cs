using System.Numerics;

namespace Sideline;

/// <summary>Steps from a value toward another one, as a frame's work takes them.</summary>
public static class Approach
{
    /// <summary>A point on the straight way, at most so far along.</summary>
    public static Vector3 Straight(Vector3 from, Vector3 to, float maxStep)
    {
        Vector3 way = to - from;
        float length = way.Length();
        return length <= maxStep || length == 0 ? to : from + (way * (maxStep / length));
    }

    /// <summary>An angle in degrees, turned along the shorter arc by at most so much.</summary>
    public static float Turn(float from, float to, float maxStep)
    {
        float way = AngleBetween(from, to);
        return MathF.Abs(way) <= maxStep ? to : from + MathF.CopySign(maxStep, way);
    }

    /// <summary>The shorter arc from an angle to another, from -180 to 180 degrees.</summary>
    public static float AngleBetween(float from, float to)
    {
        float way = (to - from) % 360;
        return way switch
        {
            > 180 => way - 360,
            < -180 => way + 360,
            _ => way,
        };
    }

    /// <summary>
    /// Follows a target as a critically damped spring does: it begins gently, never swings past, and is nearly there
    /// after <paramref name="seconds"/>.
    /// </summary>
    /// <param name="from">Where it is.</param>
    /// <param name="to">Where it shall be.</param>
    /// <param name="velocity">How it moves; kept from step to step.</param>
    /// <param name="seconds">About how long it takes.</param>
    /// <param name="delta">How long this step is.</param>
    public static Vector3 Smooth(Vector3 from, Vector3 to, ref Vector3 velocity, float seconds, float delta)
    {
        if (delta <= 0)
        {
            return from;
        }

        float pull = 2 / MathF.Max(seconds, 0.0001f);
        float x = pull * delta;
        float decay = 1 / (1 + x + (0.48f * x * x) + (0.235f * x * x * x));
        Vector3 offset = from - to;
        Vector3 change = (velocity + (offset * pull)) * delta;
        velocity = (velocity - (change * pull)) * decay;
        Vector3 result = to + ((offset + change) * decay);
        if (Vector3.Dot(to - from, result - to) > 0)
        {
            velocity = Vector3.Zero;
            return to;
        }

        return result;
    }
}
