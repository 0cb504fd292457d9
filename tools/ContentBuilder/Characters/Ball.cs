namespace Sideline.ContentBuilder;

internal static class Ball
{
    /// <summary>Of the ball itself and, with room for the fingers' thickness, of its centre from the palm.</summary>
    public const float Radius = Zanra.BallMeasures.Radius;
    public const float FromPalm = Radius + 0.004f;
}
