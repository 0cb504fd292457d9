using System.Globalization;
using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// A drawing in absolute coordinates, written as text:
///   M x y   L x y   H x   V y   Q cx cy x y   C c1x c1y c2x c2y x y   Z       (as in SVG)
///   O cx cy r [ry]                   disc or ellipse
///   R x y w h r                      rounded rectangle
///   S points cx cy outer inner turn  star (inner = outer * .8 and 6 points: hexagon-like badge)
/// </summary>
internal sealed class VectorPath
{
    private readonly List<(List<Vector2> Points, bool Closed)> _contours = [];

    public VectorPath(string text)
    {
        var words = text.Replace(',', ' ').Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int next = 0;
        char command = 'M';
        var points = new List<Vector2>();
        bool More() => next < words.Length && !char.IsLetter(words[next][0]);
        float Number() => float.Parse(words[next++], CultureInfo.InvariantCulture);
        Vector2 Point() => new(Number(), Number());
        void Finish(bool closed)
        {
            if (points.Count > 1)
            {
                _contours.Add((points, closed));
            }

            points = [];
        }
        while (next < words.Length)
        {
            if (char.IsLetter(words[next][0]))
            {
                command = words[next++][0];
            }

            switch (command)
            {
                case 'M':
                    Finish(false);
                    points.Add(Point());
                    command = 'L';
                    break;
                case 'L':
                    points.Add(Point());
                    break;
                case 'H':
                    points.Add(new Vector2(Number(), points[^1].Y));
                    break;
                case 'V':
                    points.Add(new Vector2(points[^1].X, Number()));
                    break;
                case 'Q':
                    Curve(points, points[^1], Point(), null, Point());
                    break;
                case 'C':
                    Curve(points, points[^1], Point(), Point(), Point());
                    break;
                case 'Z':
                    Finish(true);
                    break;
                case 'O':
                    Finish(false);
                    Vector2 centre = Point();
                    float rx = Number(), ry = More() ? Number() : rx;
                    for (int i = 0; i < 48; i++)
                    {
                        points.Add(centre
                            + new Vector2(MathF.Cos(i * MathF.Tau / 48) * rx, MathF.Sin(i * MathF.Tau / 48) * ry));
                    }

                    Finish(true);
                    break;
                case 'R':
                    Finish(false);
                    points.AddRange(
                        Outline.Round(Outline.Slab(new Box(Number(), Number(), Number(), Number()), 0), Number()));
                    Finish(true);
                    break;
                case 'S':
                    Finish(false);
                    int tips = (int)Number();
                    Vector2 middle = Point();
                    float outer = Number(), inner = Number(), turn = Number() / 360;
                    for (int i = 0; i < tips * 2; i++)
                    {
                        (float sin, float cos) = MathF.SinCos((i / (2f * tips) + turn) * MathF.Tau);
                        points.Add(middle + new Vector2(sin, -cos) * (i % 2 == 0 ? outer : inner));
                    }
                    Finish(true);
                    break;
                default:
                    throw new FormatException($"Unknown path command '{command}' in: {text}");
            }
        }
        Finish(false);
    }

    private static void Curve(List<Vector2> points, Vector2 a, Vector2 b, Vector2? c, Vector2 d)
    {
        // A quadratic is a cubic whose inner points lie two thirds of the way to its one control point.
        Vector2 p = c == null ? a + (b - a) * (2 / 3f) : b;
        Vector2 q = c ?? d + (b - d) * (2 / 3f);
        for (int i = 1; i <= 14; i++)
        {
            float t = i / 14f, u = 1 - t;
            points.Add(a * (u * u * u) + p * (3 * u * u * t) + q * (3 * u * t * t) + d * (t * t * t));
        }
    }

    /// <summary>
    /// Fills the mask (its pixels = (point + offset) * scale). Overlapping parts join; holes are cut by a later layer.
    /// </summary>
    public void FillInto(Mask mask, float scale, Vector2 offset) =>
        Rasterise(mask, _contours.ConvertAll(c => c.Points.ConvertAll(p => (p + offset) * scale)));

    /// <summary>Draws the lines themselves, `width` thick, with round ends and joints.</summary>
    public void StrokeInto(Mask mask, float width, float scale, Vector2 offset)
    {
        var capsules = new List<List<Vector2>>();
        foreach ((List<Vector2>? points, bool closed) in _contours)
        {
            for (int i = 1; i < points.Count + (closed ? 1 : 0); i++)
            {
                Vector2 a = (points[i - 1] + offset) * scale;
                Vector2 b = (points[i % points.Count] + offset) * scale;
                capsules.Add(Capsule(a, b, width * scale / 2));
            }
        }
        Rasterise(mask, capsules);
    }

    private static List<Vector2> Capsule(Vector2 a, Vector2 b, float radius)
    {
        var result = new List<Vector2>();
        float angle = MathF.Atan2(b.Y - a.Y, b.X - a.X);
        for (int i = 0; i <= 8; i++)
        {
            result.Add(b + radius * Direction(angle - MathF.PI / 2 + i * MathF.PI / 8));
        }

        for (int i = 0; i <= 8; i++)
        {
            result.Add(a + radius * Direction(angle + MathF.PI / 2 + i * MathF.PI / 8));
        }

        return result;
    }

    private static Vector2 Direction(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    /// <summary>
    /// Non-zero winding, one sample line per pixel row, exact coverage along x. Callers draw large and shrink.
    /// </summary>
    private static void Rasterise(Mask mask, List<List<Vector2>> polygons)
    {
        var crossings = new List<(float X, int Turn)>[mask.Height];
        foreach (List<Vector2> polygon in polygons)
        {
            for (int i = 0; i < polygon.Count; i++)
            {
                Vector2 a = polygon[i], b = polygon[(i + 1) % polygon.Count];
                int turn = a.Y < b.Y ? 1 : -1;
                if (turn < 0)
                {
                    (a, b) = (b, a);
                }

                int first = Math.Max(0, (int)MathF.Ceiling(a.Y - .5f)),
                last = Math.Min(mask.Height - 1, (int)MathF.Ceiling(b.Y - .5f) - 1);
                for (int y = first; y <= last; y++)
                {
                    (crossings[y] ??= []).Add((a.X + (b.X - a.X) * (y + .5f - a.Y) / (b.Y - a.Y), turn));
                }
            }
        }
        for (int y = 0; y < mask.Height; y++)
        {
            if (crossings[y] is not { } row)
            {
                continue;
            }

            row.Sort((p, q) => p.X.CompareTo(q.X));
            int winding = 0;
            for (int i = 0; i < row.Count - 1; i++)
            {
                winding += row[i].Turn;
                if (winding != 0)
                {
                    Span(mask, y, row[i].X, row[i + 1].X);
                }
            }
        }
    }

    private static void Span(Mask mask, int y, float from, float to)
    {
        for (int x = Math.Max(0, (int)from); x < Math.Min(mask.Width, to); x++)
        {
            ref float cover = ref mask.Cover[y * mask.Width + x];
            cover = Math.Min(1, cover + Math.Clamp(to - x, 0, 1) - Math.Clamp(from - x, 0, 1));
        }
    }
}
