using System.Numerics;

namespace Sideline;

/// <summary>Guesses the room of texts where no window has read the fonts, so that layout works all the same.</summary>
internal sealed class PlainTextMeasure : ITextMeasure
{
    private const float LetterWidth = 10;
    private const float LineHeight = 24;

    public Vector2 Measure(string text, string style, float maxWidth = float.MaxValue)
    {
        float width = text.Length * LetterWidth;
        float lines = MathF.Max(1, MathF.Ceiling(width / maxWidth));
        return new Vector2(MathF.Min(width, maxWidth), lines * LineHeight);
    }

    public List<Vector2> FindRooms(string text, string style, float maxWidth = float.MaxValue)
        => [.. Enumerable.Range(0, text.Length)
            .Where(at => text.AsSpan(at).StartsWith("<" + Markup.RoomTag))
            .Select(at => new Vector2(at * LetterWidth, LineHeight / 2))];
}
