namespace Zanra;

/// <summary>
/// What a basketball is like, for the ball's template and for whoever computes flights ahead of the game.
/// </summary>
public static class BallMeasures
{
    public const float Radius = 0.12f;

    /// <summary>In kilograms, for the force with which it meets the net.</summary>
    public const float Weight = 0.62f;

    /// <summary>How much the air brakes the ball.</summary>
    public const float Drag = 0.022f;

    /// <summary>How much the air carries a spinning ball aside.</summary>
    public const float Lift = 0.001f;

    /// <summary>The speed that a rolling ball loses each second, in metres a second.</summary>
    public const float RollingLoss = 1.3f;
}
