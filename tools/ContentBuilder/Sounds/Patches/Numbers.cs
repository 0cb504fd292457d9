using System.Globalization;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>Reads numbers with a point, whatever the player's country writes.</summary>
internal static class Numbers
{
    public static double Read(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
