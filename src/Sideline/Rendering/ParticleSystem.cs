namespace Sideline;

/// <summary>A burst of sparks, dust or light. It knows whether it plays, but nothing is drawn of it yet.</summary>
public sealed class ParticleSystem : Component
{
    private double _end;

    /// <summary>Seconds that one burst takes.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Whether it begins again at its end.</summary>
    public bool Loops { get; set; }

    /// <summary>Whether a burst is under way.</summary>
    public bool IsPlaying => IsRunning && Time.Now < _end;

    /// <summary>Begins a burst.</summary>
    public void Play() => _end = Loops ? double.PositiveInfinity : Time.Now + Duration;

    /// <summary>Ends it.</summary>
    public void Stop() => _end = 0;
}
