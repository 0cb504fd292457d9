using System.Numerics;
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>
/// A burst or a stream of sparks, dust or light that leaves its object along its z axis. It plays and stops together
/// with the systems on the objects right below it. Where a particle is follows from its age, so one that nobody draws
/// costs nothing.
/// </summary>
public sealed class ParticleSystem : Component, IOrdered
{
    // Further than this in one frame the object has been put elsewhere, and leaves nothing on its way.
    private const float LongestStep = 2;

    private readonly List<Particle> _particles = [];
    private List<ParticleSystem>? _shown;
    private double _end;
    private float _due;
    private Vector3 _lastPlace;

    /// <summary>Seconds for which it sends out particles.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Whether it goes on until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Whether a burst plays by itself each time the component is enabled.</summary>
    public bool PlaysWhenEnabled { get; set; }

    /// <summary>How many leave at once when it begins.</summary>
    public int Burst { get; set; } = 16;

    /// <summary>How many leave every second while it plays.</summary>
    public float Rate { get; set; }

    /// <summary>How many more leave for every metre that the object moves.</summary>
    public float RatePerMetre { get; set; }

    /// <summary>Seconds that one particle lives.</summary>
    public float Life { get; set; } = 0.6f;

    /// <summary>Metres a second at the beginning.</summary>
    public float Speed { get; set; } = 3;

    /// <summary>How far particles spread, in degrees from their direction; 180 is every way.</summary>
    public float Spread { get; set; } = 180;

    /// <summary>How far they spread at least, in degrees; 90 with a spread of 90 is a flat circle.</summary>
    public float LeastSpread { get; set; }

    /// <summary>How many metres out along its way a particle begins.</summary>
    public float Radius { get; set; }

    /// <summary>The pull on every particle, in metres a second each second.</summary>
    public Vector3 Pull { get; set; } = new(0, -6, 0);

    /// <summary>How hard the air brakes, as the share of the speed that is lost in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Width in metres at the beginning.</summary>
    public float Size { get; set; } = 0.12f;

    /// <summary>Width in metres at the end.</summary>
    public float EndSize { get; set; }

    /// <summary>How the width goes from the one to the other.</summary>
    public EaseType Growth { get; set; }

    /// <summary>Multiplies the width of all particles, for an effect that runs down.</summary>
    public float Progress { get; set; } = 1;

    /// <summary>Colour at the beginning.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Colour at the end.</summary>
    public Color EndColor { get; set; } = new(1, 1, 1, 0);

    /// <summary>How much is seen of the particles that leave from now on, from 0 to 1.</summary>
    public float StartAlpha { get; set; } = 1;

    /// <summary>What a particle looks like; a soft spot when there is none.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Whether particles shine on what is behind them instead of covering it.</summary>
    public bool IsLight { get; set; } = true;

    /// <summary>Whether particles move and turn with the object after they have left it.</summary>
    public bool IsLocal { get; set; }

    /// <summary>Whether particles lie flat as the floor does, instead of facing the camera.</summary>
    public bool IsFlat { get; set; }

    /// <inheritdoc/>
    public int Order { get; set; }

    /// <summary>The most degrees a second that a particle turns, either way.</summary>
    public float Spin { get; set; }

    /// <summary>Draws a particle as a streak, as long as its way of so many seconds.</summary>
    public float Stretch { get; set; }

    /// <summary>Whether it sends out particles, or any of them still lives.</summary>
    public bool IsPlaying => Time.Now < _end || (_particles.Count > 0 && Time.Now < _particles[^1].Born + Life);

    /// <summary>How many are in the air.</summary>
    public int Count => _particles.Count;

    internal ReadOnlySpan<Particle> Particles => CollectionsMarshal.AsSpan(_particles);

    /// <summary>Begins a burst.</summary>
    public void Play() => WithThoseBelow(static system => system.Begin());

    /// <summary>Ends the burst; particles in the air live on.</summary>
    public void Stop() => WithThoseBelow(static system => system._end = 0);

    /// <summary>Takes all particles out of the air.</summary>
    public void Clear() => WithThoseBelow(static system => system._particles.Clear());

    /// <summary>Where a particle is in the world some seconds after it has left, and its velocity.</summary>
    internal (Vector3 Position, Vector3 Velocity) Follow(in Particle particle, float age)
    {
        // Against the air a start is used up, and a pull gives no more than a steady fall.
        float left = MathF.Exp(-Drag * age);
        float coasted = Drag > 0 ? (1 - left) / Drag : age;
        float fallen = Drag > 0 ? (age - coasted) / Drag : age * age / 2;
        Vector3 position = particle.Start + (particle.Velocity * coasted);
        Vector3 velocity = particle.Velocity * left;
        if (IsLocal)
        {
            position = Transform.ToWorld(position);
            velocity = Vector3.Transform(velocity, Transform.Rotation);
        }

        return (position + (Pull * fallen), velocity + (Pull * coasted));
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        _shown = Object.GetInParents<FigureStage>()?.Particles ?? Engine.Drawables.Particles;
        _shown.Add(this);
        if (PlaysWhenEnabled && !IsPlaying)
        {
            Play();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        _shown?.Remove(this);
        _particles.Clear();
        _end = 0;
    }

    /// <inheritdoc/>
    protected internal override void OnLateFrame()
    {
        double now = Time.Now;
        int dead = 0;
        while (dead < _particles.Count && _particles[dead].Born + Life <= now)
        {
            dead++;
        }

        _particles.RemoveRange(0, dead);
        if (now >= _end || Rate + RatePerMetre <= 0)
        {
            return;
        }

        Vector3 place = Transform.Position;
        Vector3 from = Vector3.Distance(_lastPlace, place) > LongestStep ? place : _lastPlace;
        _due += (Rate * Time.Delta) + (RatePerMetre * Vector3.Distance(from, place));
        int count = (int)_due;
        _due -= count;
        for (int i = 1; i <= count; i++)
        {
            Emit(Vector3.Lerp(from, place, (float)i / count));
        }

        _lastPlace = place;
    }

    private void WithThoseBelow(Action<ParticleSystem> action)
    {
        action(this);
        foreach (SceneObject child in Object.Children)
        {
            child.Get<ParticleSystem>()?.WithThoseBelow(action);
        }
    }

    private void Begin()
    {
        _end = Loops ? double.PositiveInfinity : Time.Now + Duration;
        _due = 0;
        _lastPlace = Transform.Position;
        for (int i = 0; i < Burst; i++)
        {
            Emit(_lastPlace);
        }
    }

    private void Emit(Vector3 place)
    {
        // Even over the sphere's cap, not crowded at its pole.
        float along = float.Lerp(
            MathF.Cos(Spread * Turn.Degree), MathF.Cos(LeastSpread * Turn.Degree), Chance.Show.Range(0f, 1f));
        float aside = MathF.Sqrt(MathF.Max(0, 1 - (along * along)));
        (float sin, float cos) = MathF.SinCos(Chance.Show.Range(0, MathF.Tau));
        Vector3 way = new(cos * aside, sin * aside, along);
        way = IsLocal ? way : Vector3.Transform(way, Transform.Rotation);
        _particles.Add(new Particle(
            Time.Now,
            (IsLocal ? Vector3.Zero : place) + (way * Radius),
            way * (Speed * Chance.Show.Range(0.6f, 1f)),
            StartAlpha,
            Chance.Show.Range(-1f, 1f)));
    }

    /// <summary>A particle as it has left. Its whim, from -1 to 1, says how it is turned and how it spins.</summary>
    internal readonly record struct Particle(double Born, Vector3 Start, Vector3 Velocity, float Alpha, float Whim);
}
