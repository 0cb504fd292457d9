using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Convex closed outlines (clockwise on screen, y down). Every panel, button, bar and disc is one of these,
/// so all of them share the same fill, edge, shadow, glow and dots.
/// </summary>
internal static class Outline
{
    /// <summary>
    /// A rectangle that may lean: the top is pushed right by lean * height (lean .2 = the slant of the headline face).
    /// </summary>
    public static Vector2[] Slab(Box box, float lean)
    {
        float push = lean * box.H / 2;
        return [new(box.X + push, box.Y), new(box.Right + push, box.Y), new(box.Right - push, box.Bottom),
            new(box.X - push, box.Bottom)];
    }

    /// <summary>Cuts one corner off diagonally. Corners are numbered from top left, clockwise.</summary>
    public static Vector2[] CutCorner(Vector2[] shape, int corner, float size)
    {
        var result = new List<Vector2>();
        for (int i = 0; i < shape.Length; i++)
        {
            if (i != corner)
            { result.Add(shape[i]); continue; }
            Vector2 before = shape[(i + shape.Length - 1) % shape.Length];
            Vector2 after = shape[(i + 1) % shape.Length];
            result.Add(shape[i] + Vector2.Normalize(before - shape[i]) * size);
            result.Add(shape[i] + Vector2.Normalize(after - shape[i]) * size);
        }
        return [.. result];
    }

    /// <summary>Replaces every corner by a true arc, whatever the angle between its sides.</summary>
    public static Vector2[] Round(Vector2[] shape, float radius)
    {
        if (radius <= 0)
        {
            return shape;
        }

        var result = new List<Vector2>();
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 corner = shape[i];
            Vector2 toBefore = shape[(i + shape.Length - 1) % shape.Length] - corner;
            Vector2 toAfter = shape[(i + 1) % shape.Length] - corner;
            float room = Math.Min(toBefore.Length(), toAfter.Length()) / 2;
            var a = Vector2.Normalize(toBefore);
            var b = Vector2.Normalize(toAfter);
            float half = MathF.Acos(Math.Clamp(Vector2.Dot(a, b), -1, 1)) / 2;
            float back = Math.Min(radius / MathF.Tan(half), room);
            float r = back * MathF.Tan(half);
            Vector2 centre = corner + Vector2.Normalize(a + b) * (r / MathF.Sin(half));
            Vector2 from = corner + a * back - centre;
            float turn = MathF.PI - 2 * half;
            int steps = Math.Clamp((int)(MathF.Sqrt(r) * turn * 1.3f), 1, 24);
            for (int s = 0; s <= steps; s++)
            {
                Vector2 point = centre + Vector2.Transform(from, Matrix3x2.CreateRotation(turn * s / steps));

                // Where two arcs meet, as at the end of a pill, the tiny side between them would point anywhere.
                if (result.Count == 0 || !Touches(result[^1], point))
                {
                    result.Add(point);
                }
            }
        }

        if (Touches(result[^1], result[0]))
        {
            result.RemoveAt(result.Count - 1);
        }

        return [.. result];
    }

    public static Vector2[] Disc(Vector2 centre, float radius)
    {
        var result = new Vector2[Math.Clamp((int)(6 * MathF.Sqrt(radius)), 12, 72)];
        for (int i = 0; i < result.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2 * MathF.PI / result.Length);
            result[i] = centre + new Vector2(cos, sin) * radius;
        }
        return result;
    }

    /// <summary>Moves every side outwards by `distance` (inwards when negative).</summary>
    public static Vector2[] Grow(Vector2[] shape, float distance)
    {
        var result = new Vector2[shape.Length];
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 before = Normal(shape[(i + shape.Length - 1) % shape.Length], shape[i]);
            Vector2 after = Normal(shape[i], shape[(i + 1) % shape.Length]);
            Vector2 sum = before + after;
            result[i] = shape[i] + sum * (distance / Math.Max(.35f, Vector2.Dot(sum, after)));
        }
        return result;
    }

    public static Vector2[] Shift(Vector2[] shape, Vector2 by) => Array.ConvertAll(shape, p => p + by);

    /// <summary>Keeps the part on the side of the line through `point` that `inward` points to.</summary>
    public static Vector2[] Clip(Vector2[] shape, Vector2 point, Vector2 inward)
    {
        var result = new List<Vector2>();
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 a = shape[i], b = shape[(i + 1) % shape.Length];
            float da = Vector2.Dot(a - point, inward), db = Vector2.Dot(b - point, inward);
            if (da >= 0)
            {
                result.Add(a);
            }

            if (da >= 0 != db >= 0)
            {
                result.Add(Vector2.Lerp(a, b, da / (da - db)));
            }
        }
        return [.. result];
    }

    /// <summary>How far inside the shape a point lies (negative outside).</summary>
    public static float Depth(Vector2[] shape, Vector2 point)
    {
        float depth = float.MaxValue;
        for (int i = 0; i < shape.Length; i++)
        {
            Vector2 a = shape[i];
            Vector2 b = shape[(i + 1) % shape.Length];
            if (Vector2.DistanceSquared(a, b) > 1e-6f)
            {
                depth = Math.Min(depth, -Vector2.Dot(point - a, Normal(a, b)));
            }
        }
        return depth;
    }

    private static bool Touches(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-4f;

    private static Vector2 Normal(Vector2 from, Vector2 to)
    {
        Vector2 d = to - from;
        float length = d.Length();
        return length < 1e-5f ? Vector2.Zero : new Vector2(d.Y, -d.X) / length;
    }
}
