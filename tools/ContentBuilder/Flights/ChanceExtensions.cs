namespace Sideline.ContentBuilder.Flights;

/// <summary>Draws that throwing needs.</summary>
internal static class ChanceExtensions
{
    /// <summary>A bell-shaped draw, never beyond three times the spread.</summary>
    public static float Around(this Chance chance, float middle, float spread)
        => middle + (spread * 2 * (chance.NextUnit() + chance.NextUnit() + chance.NextUnit() - 1.5f));
}
