using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The measures of the basket, in metres. The court's template places the same solids, and whatever paints a basket or
/// throws at one ahead of the game goes by these.
/// </summary>
public static class Basket
{
    /// <summary>From the middle of the ring to its inner edge.</summary>
    public const float InnerRadius = 0.2286f;

    /// <summary>Thickness of the ring's rod.</summary>
    public const float Rod = 0.018f;

    /// <summary>From the middle of the ring to the middle of the rod.</summary>
    public const float RingRadius = InnerRadius + (Rod / 2);

    /// <summary>How far the net hangs down.</summary>
    public const float NetLength = 0.44f;

    /// <summary>The middle of the ring.</summary>
    public static readonly Vector3 Rim = new(0, 3.05f, 12.08f);

    public static readonly Vector3 BoardLow = new(-0.915f, 2.90f, 12.455f);
    public static readonly Vector3 BoardHigh = new(0.915f, 3.97f, 12.50f);

    /// <summary>What holds the ring to the board.</summary>
    public static readonly Vector3 BracketLow = new(-0.07f, 3.00f, 12.325f);

    public static readonly Vector3 BracketHigh = new(0.07f, 3.05f, 12.455f);

    /// <summary>The padded post behind the baseline.</summary>
    public static readonly Vector3 PostLow = new(-0.17f, 0, 14.26f);

    public static readonly Vector3 PostHigh = new(0.17f, 3.2f, 14.60f);

    public static Surface FloorSurface { get; } = new(0.79f, 0.28f, 0.55f);

    public static Surface BoardSurface { get; } = new(0.78f, 0.10f, 0.30f);

    public static Surface RingSurface { get; } = new(0.82f, 0.10f, 0.30f);

    /// <summary>How far a place is from the line through the middle of the ring straight down.</summary>
    public static float FlatDistance(Vector3 place) => VectorEx.DistanceYZero(place, Rim);
}
