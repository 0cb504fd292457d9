using System.Numerics;

namespace Sideline;

/// <summary>Knows how much room a text takes. A window brings one that reads the fonts.</summary>
public interface ITextMeasure
{
    /// <summary>
    /// The size in canvas units of a text in a style; with a width, broken into lines of at most that.
    /// </summary>
    Vector2 Measure(string text, string style, float maxWidth = float.MaxValue);

    /// <summary>
    /// The middles of the squares that <see cref="Markup.Room"/> keeps free in such a text, from its top left.
    /// </summary>
    List<Vector2> FindRooms(string text, string style, float maxWidth = float.MaxValue);
}
