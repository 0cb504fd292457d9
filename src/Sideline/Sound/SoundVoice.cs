namespace Sideline;

/// <summary>One clip that is being heard. The engine decides what it sounds like; an output makes it so.</summary>
public sealed class SoundVoice
{
    internal SoundVoice(SoundSource source, SoundClip clip, bool loops, float level)
    {
        Source = source;
        Clip = clip;
        Loops = loops;
        Level = level;
    }

    /// <summary>What is played.</summary>
    public SoundClip Clip { get; }

    /// <summary>Whether the sound begins again at its end.</summary>
    public bool Loops { get; internal set; }

    /// <summary>Loudness from 0 to 1, after everything that muffles it.</summary>
    public float Volume { get; internal set; }

    /// <summary>From -1 for the left ear to 1 for the right.</summary>
    public float Pan { get; internal set; }

    /// <summary>Speed and pitch; 1 is normal.</summary>
    public float Pitch { get; internal set; } = 1;

    /// <summary>Whether its source has paused the sound.</summary>
    public bool IsPaused { get; internal set; }

    /// <summary>Whether the sound stands still: its source has paused it, or waits itself.</summary>
    public bool IsStill { get; internal set; }

    /// <summary>Seconds of the clip that were played.</summary>
    public double Position { get; internal set; }

    /// <summary>Room for what the output needs to remember.</summary>
    public object? Handle { get; set; }

    /// <summary>Whether the sound has ended, by itself or by a stop.</summary>
    public bool IsOver { get; internal set; }

    internal SoundSource Source { get; }

    /// <summary>The sound's own share of its source's loudness.</summary>
    internal float Level { get; }
}
