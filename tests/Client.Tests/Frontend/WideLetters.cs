using System.Numerics;
using Sideline;

/// <summary>
/// Stands in for the faces of the window: letters and Chinese signs of one width each, which also covers what is lost where a
/// line breaks between two words.
/// </summary>
internal sealed class WideLetters(float letterWidth, float signWidth, float lineHeight) : ITextMeasure
{
    public Vector2 Measure(string text, string style, float maxWidth = float.MaxValue)
    {
        float[] lines = [.. text.Split('\n').Select(line => line.Sum(letter => letter < 0x2000 ? letterWidth : signWidth))];
        return new Vector2(
            MathF.Min(lines.Max(), maxWidth), lineHeight * lines.Sum(line => MathF.Max(1, MathF.Ceiling(line / maxWidth))));
    }

    public List<Vector2> FindRooms(string text, string style, float maxWidth = float.MaxValue) => [];
}
