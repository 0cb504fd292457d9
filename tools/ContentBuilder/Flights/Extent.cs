using System.Globalization;

namespace Sideline.ContentBuilder.Flights;

/// <summary>A range in a recipe: "2.0..3.2", or one number for both ends.</summary>
internal readonly record struct Extent(float Low, float High)
{
    public float Middle => (Low + High) / 2;

    public static Extent Parse(string text)
    {
        string[] ends = text.Split("..");
        return new Extent(Number(ends[0]), Number(ends[^1]));
    }

    public static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public bool Holds(float value) => value >= Low && value <= High;

    /// <summary>Any number of the range.</summary>
    public float Draw(Chance chance) => chance.Range(Low, High);
}
