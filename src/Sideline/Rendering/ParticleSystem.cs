using System.Numerics;

namespace Sideline;

/// <summary>A burst or a stream of sparks, dust or light that leaves its object along its z axis.</summary>
public sealed class ParticleSystem : Component
{
    private readonly List<Particle> _particles = [];
    private double _end;
    private double _due;

    /// <summary>Seconds that one burst takes.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Whether a burst begins again at its end.</summary>
    public bool Loops { get; set; }

    /// <summary>Whether a burst plays by itself each time the component is enabled.</summary>
    public bool PlaysWhenEnabled { get; set; }

    /// <summary>How many leave at once when it begins.</summary>
    public int Burst { get; set; } = 16;

    /// <summary>How many leave every second while it plays.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds that one particle lives.</summary>
    public float Life { get; set; } = 0.6f;

    /// <summary>Metres a second at the beginning.</summary>
    public float Speed { get; set; } = 3;

    /// <summary>How far particles spread, in degrees from their direction; 180 is every way.</summary>
    public float Spread { get; set; } = 180;

    /// <summary>The pull on every particle, in metres a second each second.</summary>
    public Vector3 Pull { get; set; } = new(0, -6, 0);

    /// <summary>Width in metres at the beginning.</summary>
    public float Size { get; set; } = 0.12f;

    /// <summary>Width in metres at the end.</summary>
    public float EndSize { get; set; }

    /// <summary>Colour at the beginning.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Colour at the end.</summary>
    public Color EndColor { get; set; } = new(1, 1, 1, 0);

    /// <summary>Whether a burst is under way.</summary>
    public bool IsPlaying => IsRunning && Time.Now < _end;

    /// <summary>How many are in the air.</summary>
    public int Count => _particles.Count;

    internal IReadOnlyList<Particle> Particles => _particles;

    /// <summary>Begins a burst.</summary>
    public void Play()
    {
        _end = Loops ? double.PositiveInfinity : Time.Now + Duration;
        _due = 0;
        Emit(Burst);
    }

    /// <summary>Ends the burst; particles in the air live on.</summary>
    public void Stop() => _end = 0;

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        Engine.Drawables.Particles.Add(this);
        if (PlaysWhenEnabled)
        {
            Play();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        Engine.Drawables.Particles.Remove(this);
        _particles.Clear();
    }

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        for (int i = _particles.Count - 1; i >= 0; i--)
        {
            Particle particle = _particles[i];
            particle.Age += Time.Delta / Life;
            particle.Velocity += Pull * Time.Delta;
            particle.Position += particle.Velocity * Time.Delta;
            _particles[i] = particle;
            if (particle.Age >= 1)
            {
                _particles[i] = _particles[^1];
                _particles.RemoveAt(_particles.Count - 1);
            }
        }

        if (IsPlaying && Rate > 0)
        {
            _due += Rate * Time.Delta;
            Emit((int)_due);
            _due -= (int)_due;
        }
    }

    private void Emit(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Even over the sphere's cap, not crowded at its pole.
            float along = Chance.Show.Range(MathF.Cos(Spread * MathF.PI / 180), 1f);
            float aside = MathF.Sqrt(MathF.Max(0, 1 - (along * along)));
            (float sin, float cos) = MathF.SinCos(Chance.Show.Range(0, MathF.Tau));
            Vector3 way = Vector3.Transform(new Vector3(cos * aside, sin * aside, along), Transform.Rotation);
            _particles.Add(
                new Particle { Position = Transform.Position, Velocity = way * (Speed * Chance.Show.Range(0.6f, 1f)) });
        }
    }

    internal struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;

        /// <summary>From 0 at the beginning to 1 at the end.</summary>
        public float Age;
    }
}
