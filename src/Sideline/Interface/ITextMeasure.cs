using System.Numerics;

namespace Sideline;

/// <summary>Knows how much room a text takes. A window brings one that reads the fonts.</summary>
public interface ITextMeasure
{
    /// <summary>
    /// The size in canvas units of a text in a style; with a width, broken into lines of at most that.
    /// </summary>
    Vector2 Measure(string text, string style, float maxWidth = float.MaxValue);
}
