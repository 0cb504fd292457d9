namespace Sideline;

/// <summary>
/// A place that sounds come from: one clip that can be paused and looped, and any number played over it.
/// </summary>
public sealed class SoundSource : Component
{
    private readonly List<SoundVoice> _extras = [];
    private SoundVoice? _voice;
    private SoundClip? _clip;
    private bool _loops;

    /// <summary>What <see cref="Play"/> plays. A change ends the earlier one.</summary>
    public SoundClip? Clip
    {
        get => _clip;
        set
        {
            if (!ReferenceEquals(_clip, value))
            {
                StopMain();
                _clip = value;
            }
        }
    }

    /// <summary>Whether the clip begins again at its end.</summary>
    public bool Loops
    {
        get => _loops;
        set
        {
            _loops = value;
            if (_voice is not null)
            {
                _voice.Loops = value;
            }
        }
    }

    /// <summary>Loudness from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Speed and pitch; 1 is normal.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Whether nothing of the source is heard; its sounds go on silently.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Whether the source plays by itself each time it is enabled.</summary>
    public bool PlaysWhenEnabled { get; set; }

    /// <summary>Whether distance and direction count.</summary>
    public bool IsPositioned { get; set; }

    /// <summary>Up to this distance it is heard in full; twice as far it is half as loud.</summary>
    public float Near { get; set; } = 1;

    /// <summary>From this distance on it grows no softer.</summary>
    public float Far { get; set; } = 500;

    /// <summary>Whether the clip is being played and not paused.</summary>
    public bool IsClipPlaying => _voice is { IsPaused: false, IsOver: false };

    /// <summary>Whether the clip or anything over it is being played and not paused.</summary>
    public bool IsPlaying => IsClipPlaying || _extras.Exists(static extra => !extra.IsOver);

    /// <summary>Seconds of the clip that were played.</summary>
    public double Position => _voice?.Position ?? 0;

    /// <summary>Plays the clip from its beginning, or goes on after a pause.</summary>
    public void Play()
    {
        if (_voice is { IsPaused: true, IsOver: false } paused)
        {
            paused.IsPaused = false;
            return;
        }

        StopMain();
        if (_clip is not null && IsRunning)
        {
            _voice = Engine.Audio.Start(this, _clip, _loops, level: 1);
        }
    }

    /// <summary>Plays a clip once over whatever this source plays.</summary>
    public void PlayOnce(SoundClip clip, float volume = 1)
    {
        _extras.RemoveAll(static extra => extra.IsOver);
        if (IsRunning)
        {
            _extras.Add(Engine.Audio.Start(this, clip, loops: false, volume));
        }
    }

    /// <summary>Holds the source still until it is played again.</summary>
    public void Pause()
    {
        if (_voice is not null)
        {
            _voice.IsPaused = true;
        }
    }

    /// <summary>Ends everything that the source plays.</summary>
    public void Stop()
    {
        StopMain();
        _extras.ForEach(Engine.Audio.Stop);
        _extras.Clear();
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (PlaysWhenEnabled)
        {
            Play();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Stop();

    private void StopMain()
    {
        if (_voice is not null)
        {
            Engine.Audio.Stop(_voice);
            _voice = null;
        }
    }
}
