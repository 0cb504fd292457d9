using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The net as a ball feels it: a soft funnel below the ring. It catches the ball's forward speed, slows its fall at the
/// narrow end, and holds off a ball that comes from outside.
/// </summary>
/// <param name="rim">The middle of the ring.</param>
public sealed class NetFunnel(Vector3 rim) : IMedium
{
    private const float Waist = 0.105f;

    /// <summary>How strongly the cords pull the ball to the middle, for every metre that it stretches them.</summary>
    private const float Pull = 2600;

    private const float SideDrag = 55;
    private const float Drag = 12;
    private const float SpinDrag = 14;

    /// <summary>How strongly the cords hold off a ball beside the net, for every metre that it dents them.</summary>
    private const float HoldOff = 900;

    /// <summary>
    /// What the net did to the ball's speed at the last moment; the ball does the opposite to the net.
    /// </summary>
    public Vector3 Push { get; private set; }

    /// <summary>How deep the ball pressed into the net from outside at the last moment.</summary>
    public float Dent { get; private set; }

    /// <summary>The force of a ball at this place on the net, in newtons.</summary>
    public Vector3 ForceOn(Vector3 ball) => Reaches(ball) ? -BallMeasures.Weight * Push : Vector3.Zero;

    public bool Reaches(Vector3 position)
    {
        Vector3 away = position - rim;
        return away.Y is < 0 and > -Basket.NetLength - BallMeasures.Radius
            && (away.X * away.X) + (away.Z * away.Z) < 0.36f * 0.36f;
    }

    public Vector3 Act(ref FlyingBall ball, float seconds)
    {
        float depth = rim.Y - ball.Position.Y;
        Vector3 aside = (ball.Position - rim) with { Y = 0 };
        float distance = aside.Length();
        bool isInside = distance < RadiusAt(depth);
        Push = isInside ? Brake(ball, depth, aside, distance) : KeepOut(ball, depth, aside, distance);
        if (isInside && Push != Vector3.Zero)
        {
            ball.Spin *= MathF.Exp(-SpinDrag * seconds);
        }

        return Push;
    }

    private static float RadiusAt(float depth) => float.Lerp(
        Basket.InnerRadius, Waist, MathF.Sin(Math.Clamp(depth / Basket.NetLength, 0, 1) * MathF.PI / 2));

    private Vector3 Brake(in FlyingBall ball, float depth, Vector3 aside, float distance)
    {
        const float FullGrip = 0.015f;
        Dent = 0;
        float stretch = distance + BallMeasures.Radius - RadiusAt(depth);
        if (stretch <= 0)
        {
            return Vector3.Zero;
        }

        float narrow = Math.Clamp((depth - 0.12f) / 0.2f, 0, 1);
        Vector3 push = -ball.Velocity * new Vector3(SideDrag, Drag * narrow, SideDrag)
            * MathF.Min(1, stretch / FullGrip);
        bool swingsBack = Vector3.Dot(ball.Velocity, aside) < -0.25f * distance;
        if (distance > 0.001f && !swingsBack)
        {
            push -= aside * (Pull * MathF.Min(stretch, distance) / distance);
        }

        // The net lets go of the ball little by little as it drops out.
        return push * Math.Clamp((Basket.NetLength + BallMeasures.Radius - depth) / BallMeasures.Radius, 0, 1);
    }

    private Vector3 KeepOut(in FlyingBall ball, float depth, Vector3 aside, float distance)
    {
        Dent = depth is < 0.02f or > Basket.NetLength
            ? 0
            : MathF.Max(0, RadiusAt(depth) + BallMeasures.Radius - distance);
        return Dent > 0
            ? (aside / distance * (HoldOff * Dent)) - (ball.Velocity * MathF.Min(6, 60 * Dent))
            : Vector3.Zero;
    }
}
