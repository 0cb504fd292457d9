using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Athletic block lettering as a distance function. Characters are strokes on a grid 2 wide and 4 high, drawn
/// with an octagonal pen, which gives the cut corners. "00 04|02 22" is a line from (0,0) to (0,4), pen up, and
/// a line from (0,2) to (2,2).
/// </summary>
internal static class BlockLetters
{
    private const float GridHeight = 4;
    private const float LetterAdvance = 3.3f;
    private const float DigitAdvance = 3.45f;
    private const float FarAway = 9;

    private readonly record struct Stroke(Vector2 Start, Vector2 Direction);

    private static readonly Dictionary<char, Stroke[]> s_glyphs = new Dictionary<char, string>
    {
        ['0'] = "00 20 24 04 00",
        ['1'] = "03 14 10|00 20",
        ['2'] = "04 24 22 02 00 20",
        ['3'] = "04 24 20 00|02 22",
        ['4'] = "04 02 22|24 20",
        ['5'] = "24 04 02 22 20 00",
        ['6'] = "24 04 00 20 22 02",
        ['7'] = "04 24 10",
        ['8'] = "00 20 24 04 00|02 22",
        ['9'] = "00 20 24 04 02 22",
        ['A'] = "00 03 14 23 20|02 22",
        ['B'] = "00 04 24 20 00|02 22",
        ['C'] = "24 04 00 20",
        ['D'] = "00 04 14 23 21 10 00",
        ['E'] = "24 04 00 20|02 22",
        ['F'] = "24 04 00|02 22",
        ['G'] = "24 04 00 20 22 12",
        ['H'] = "00 04|02 22|20 24",
        ['I'] = "14 10",
        ['J'] = "24 20 00 01",
        ['K'] = "00 04|24 02 20",
        ['L'] = "04 00 20",
        ['M'] = "00 04 12 24 20",
        ['N'] = "00 04 20 24",
        ['O'] = "00 20 24 04 00",
        ['P'] = "00 04 24 22 02",
        ['Q'] = "00 20 24 04 00|11 20",
        ['R'] = "00 04 24 22 02|12 20",
        ['S'] = "24 04 02 22 20 00",
        ['T'] = "04 24|14 10",
        ['U'] = "04 00 20 24",
        ['V'] = "04 10 24",
        ['W'] = "04 00 12 20 24",
        ['X'] = "04 20|00 24",
        ['Y'] = "04 12 24|12 10",
        ['Z'] = "04 24 00 20",
        [' '] = "",
    }.ToDictionary(glyph => glyph.Key, glyph => ParseStrokes(glyph.Value));

    /// <summary>A word of a text, if it can be printed.</summary>
    public static string Check(TextLine line, int word) => line.Word(word).All(s_glyphs.ContainsKey)
        ? line.Word(word)
        : throw line.Error("Only capital letters and digits can be printed.", word);

    /// <summary>Distance to the strokes of a word centred on the origin.</summary>
    public static float Word(string word, Vector2 p, float height)
    {
        p *= GridHeight / height;
        float x = p.X + (word.Length - 1) * LetterAdvance / 2;
        int nearest = Math.Clamp((int)MathF.Round(x / LetterAdvance), 0, word.Length - 1);
        float distance = FarAway;
        for (int i = Math.Max(0, nearest - 1); i <= Math.Min(word.Length - 1, nearest + 1); i++)
        {
            Vector2 inLetter = new(x - i * LetterAdvance + 1, p.Y + 2);
            distance = MathF.Min(distance, DistanceTo(s_glyphs[word[i]], inLetter));
        }

        return distance * height / GridHeight;
    }

    /// <summary>Distance to the strokes of a one- or two-digit number centred on the origin.</summary>
    public static float Number(int number, Vector2 p, float height)
    {
        p = p * (GridHeight / height) + new Vector2(1, 2);
        float ones = DistanceTo(Digit(number % 10), p);
        if (number >= 10)
        {
            Vector2 half = new(DigitAdvance / 2, 0);
            ones = MathF.Min(
                DistanceTo(Digit(number / 10), p + half),
                DistanceTo(Digit(number % 10), p - half));
        }

        return ones * height / GridHeight;
    }

    private static Stroke[] Digit(int digit) => s_glyphs[(char)('0' + digit)];

    private static Stroke[] ParseStrokes(string glyph)
    {
        List<Stroke> strokes = new();
        foreach (string line in glyph.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            Vector2[] points = line.Split(' ').Select(point => new Vector2(point[0] - '0', point[1] - '0')).ToArray();
            for (int i = 0; i + 1 < points.Length; i++)
            {
                strokes.Add(new Stroke(points[i], points[i + 1] - points[i]));
            }
        }

        return [.. strokes];
    }

    private static float DistanceTo(Stroke[] strokes, Vector2 p)
    {
        float nearest = FarAway;
        foreach ((Vector2 start, Vector2 direction) in strokes)
        {
            float t = Math.Clamp(Vector2.Dot(p - start, direction) / direction.LengthSquared(), 0, 1);
            nearest = MathF.Min(nearest, OctagonRadius(p - start - direction * t));
        }

        return nearest;
    }

    private static float OctagonRadius(Vector2 d)
    {
        d = Vector2.Abs(d);
        return MathF.Max(MathF.Max(d.X, d.Y), (d.X + d.Y) * 0.7071f);
    }
}
