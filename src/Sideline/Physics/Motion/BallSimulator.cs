using System.Numerics;
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>
/// Moves one ball through air and media and off solids, until it lies still. Everybody who needs to know how a ball
/// flies uses this, so what is computed ahead agrees with what the game plays. The same start gives the same flight.
/// </summary>
/// <param name="radius">Size of the ball.</param>
public sealed class BallSimulator(float radius)
{
    private const float LongStep = 1f / 125;
    private const float LongRollingStep = 1f / 25;
    private const float ShortStep = 1f / 5000;
    private const float StepInMedium = 1f / 250;

    /// <summary>Slower than this nothing bounces: the ball rolls or slides on.</summary>
    private const float SlowestBounce = 0.06f;

    /// <summary>On level ground a ball that would rise slower than this stays down.</summary>
    private const float SoftestHop = 0.42f;

    /// <summary>Nearer than this the ball touches.</summary>
    private const float Skin = 1e-4f;

    private const float Level = 0.999f;

    /// <summary>
    /// A ball is a hollow shell, so it resists turning more than a full one: this share of mass and squared radius.
    /// </summary>
    private const float Inertia = 2f / 3f;

    private readonly List<Strike> _strikes = [];
    private Solid? _support;
    private float _nextStep;
    private float _reach;

    /// <summary>The ball. Whoever sets it starts a new flight.</summary>
    public FlyingBall Ball;

    /// <summary>What the ball can strike.</summary>
    public List<Solid> Solids { get; } = [];

    /// <summary>What the ball can fly through.</summary>
    public List<IMedium> Media { get; } = [];

    /// <summary>The pull on the ball, in metres a second each second.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>
    /// How much the air brakes: metres a second each second, at one metre a second; it grows with the square of the
    /// speed.
    /// </summary>
    public float Drag { get; set; }

    /// <summary>How much a spinning ball is carried aside by the air.</summary>
    public float Lift { get; set; }

    /// <summary>Speed that a rolling ball loses each second.</summary>
    public float RollingLoss { get; set; } = 0.85f;

    /// <summary>Size of the ball.</summary>
    public float Radius => radius;

    /// <summary>What the ball struck in the last step.</summary>
    public ReadOnlySpan<Strike> Strikes => CollectionsMarshal.AsSpan(_strikes);

    /// <summary>The ground that the ball rolls or lies on.</summary>
    public Solid? Support => _support;

    /// <summary>Whether the ball lies still.</summary>
    public bool IsAtRest => _support is not null && Ball.Velocity == Vector3.Zero;

    /// <summary>Forgets what went before, for a ball that was put somewhere else.</summary>
    public void Restart()
    {
        _strikes.Clear();
        _support = null;
        _nextStep = 0;
    }

    /// <summary>Moves the ball on, as far as nothing happens to it.</summary>
    /// <param name="atMost">The longest time to move it.</param>
    /// <returns>The time by which it moved.</returns>
    public float Step(float atMost)
    {
        _strikes.Clear();
        float step = MathF.Min(atMost, MathF.Max(_nextStep, ShortStep));
        if (_support is not null && Ball.Velocity.Y <= 0)
        {
            Roll(step);
        }
        else
        {
            _support = null;
            Fly(ref step);
        }

        _nextStep = _support is null ? LongStep : LongRollingStep;
        _reach = radius + (Ball.Velocity.Length() * _nextStep) + Skin;
        foreach (Solid solid in Solids)
        {
            Meet(solid);
        }

        return step;
    }

    private void Fly(ref float step)
    {
        Vector3 push = Gravity
            - (Ball.Velocity * (Drag * Ball.Velocity.Length()))
            + (Vector3.Cross(Ball.Spin, Ball.Velocity) * Lift);
        foreach (IMedium medium in Media)
        {
            if (medium.Reaches(Ball.Position))
            {
                step = MathF.Min(step, StepInMedium);
                push += medium.Act(ref Ball, step);
            }
        }

        Ball.Position += (Ball.Velocity * step) + (push * (step * step / 2));
        Ball.Velocity += push * step;
        Turn(step);
    }

    private void Roll(float step)
    {
        float speed = Ball.Velocity.Length();
        if (speed > 0)
        {
            float rolls = MathF.Min(step, speed / RollingLoss);
            float slower = speed - (RollingLoss * rolls);
            Ball.Position += Ball.Velocity * ((speed + slower) / 2 * rolls / speed);
            Ball.Velocity = rolls < step ? Vector3.Zero : Ball.Velocity * (slower / speed);
            Ball.Spin = Vector3.Cross(Vector3.UnitY, Ball.Velocity) / radius;
            Turn(step);
        }

        if (_support!.To(Ball.Position).Distance > radius + (10 * Skin))
        {
            _support = null;
        }
    }

    private void Turn(float step)
    {
        float rate = Ball.Spin.Length();
        if (rate > 1e-3f)
        {
            Quaternion turn = Quaternion.CreateFromAxisAngle(Ball.Spin / rate, rate * step);
            Ball.Rotation = Quaternion.Normalize(turn * Ball.Rotation);
        }
    }

    private void Meet(Solid solid)
    {
        if (solid == _support || !solid.IsWithin(Ball.Position, _reach))
        {
            return;
        }

        Gap gap = solid.To(Ball.Position);
        float free = gap.Distance - radius;
        if (free < Skin)
        {
            Ball.Position -= gap.Normal * MathF.Min(free, 0);
            Bounce(solid, gap.Normal);
            free = 0;
        }

        // Toward a bulging shape the gap never closes faster than it does now, so this step cannot enter it.
        float closing = -Vector3.Dot(Ball.Velocity, gap.Normal);
        if (closing > SlowestBounce)
        {
            _nextStep = MathF.Min(_nextStep, free / closing);
        }
    }

    /// <summary>Turns the ball back at a surface, whose grip trades speed along it for spin.</summary>
    private void Bounce(Solid solid, Vector3 normal)
    {
        float into = -Vector3.Dot(Ball.Velocity, normal);
        if (into <= 0)
        {
            return;
        }

        float back = into > SlowestBounce ? into * solid.Surface.BounceAt(into) : 0;
        float kick = into + back;
        Ball.Velocity += normal * kick;
        Rub(normal, solid.Surface.Grip * kick);
        if (into > SlowestBounce)
        {
            _strikes.Add(new Strike(solid, into, Ball.Position - (normal * radius), normal));
        }

        if (normal.Y > Level && back < SoftestHop)
        {
            _support = solid;
            Ball.Velocity.Y = 0;
        }
    }

    private void Rub(Vector3 normal, float most)
    {
        Vector3 arm = -normal * radius;
        Vector3 slip = Ball.Velocity + Vector3.Cross(Ball.Spin, arm);
        slip -= normal * Vector3.Dot(slip, normal);
        float rate = slip.Length();
        if (rate > 1e-4f)
        {
            const float ToGrip = 1 / (1 + (1 / Inertia));
            Vector3 rub = slip * (-MathF.Min(rate * ToGrip, most) / rate);
            Ball.Velocity += rub;
            Ball.Spin += Vector3.Cross(arm, rub) / (Inertia * radius * radius);
        }
    }
}
