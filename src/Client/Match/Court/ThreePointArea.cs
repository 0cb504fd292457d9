using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The floor within the three-point line: an arc about the rim that runs straight beside the basket. It goes on behind
/// the baseline, so that nobody scores three from there.
/// </summary>
public sealed class ThreePointArea : OutlineCollider
{
    private const int ArcCorners = 64;
    private const float BehindTheCourt = 20;

    private static readonly Vector2[] s_outline = MakeOutline();

    /// <inheritdoc/>
    protected override ReadOnlySpan<Vector2> Outline => s_outline;

    private static Vector2[] MakeOutline()
    {
        Vector2 rim = new(Basket.Rim.X, Basket.Rim.Z);
        float from = MathF.Asin(Stage.ThreePointBoxRight / Stage.ThreePointCircleRadius);
        Vector2[] corners = new Vector2[ArcCorners + 3];
        for (int i = 0; i <= ArcCorners; i++)
        {
            (float x, float z) = MathF.SinCos(from * (1 - (2f * i / ArcCorners)));
            corners[i] = rim + (new Vector2(x, -z) * Stage.ThreePointCircleRadius);
        }

        corners[^2] = new Vector2(Stage.ThreePointBoxLeft, BehindTheCourt);
        corners[^1] = new Vector2(Stage.ThreePointBoxRight, BehindTheCourt);
        return corners;
    }
}
