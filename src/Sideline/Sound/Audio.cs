using System.Numerics;

namespace Sideline;

/// <summary>
/// Everything that is heard. When a sound ends is decided by the engine's clock and not by a device, so that the
/// game takes the same course with and without one.
/// </summary>
public sealed class Audio
{
    private readonly List<SoundVoice> _voices = [];
    private ISoundOutput _output = new SilentOutput();

    internal Audio()
    {
    }

    /// <summary>The running engine's sound.</summary>
    public static Audio Current => Engine.Current.Audio;

    /// <summary>Loudness of everything, from 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Who makes the sound; at first nobody.</summary>
    public ISoundOutput Output
    {
        get => _output;
        set
        {
            _voices.ForEach(_output.Stop);
            _output = value;
            _voices.ForEach(_output.Start);
        }
    }

    /// <summary>The ears; without any, every source is heard as if it were close.</summary>
    public SoundListener? Listener { get; internal set; }

    /// <summary>Whatever is being heard now.</summary>
    public IReadOnlyList<SoundVoice> Voices => _voices;

    internal SoundVoice Start(SoundSource source, SoundClip clip, bool loops, float level)
    {
        SoundVoice voice = new(source, clip, loops, level);
        Shape(voice);
        _voices.Add(voice);
        _output.Start(voice);
        return voice;
    }

    internal void Stop(SoundVoice voice)
    {
        if (!voice.IsOver)
        {
            voice.IsOver = true;
            _voices.Remove(voice);
            _output.Stop(voice);
        }
    }

    internal void Advance(float seconds)
    {
        for (int i = _voices.Count - 1; i >= 0; i--)
        {
            SoundVoice voice = _voices[i];
            voice.IsStill = voice.IsPaused || voice.Source.Engine.Waits(voice.Source);
            if (!voice.IsStill)
            {
                voice.Position += seconds * voice.Pitch;
            }

            if (voice.Position >= voice.Clip.Length)
            {
                if (!voice.Loops || voice.Clip.Length <= 0)
                {
                    Stop(voice);
                    continue;
                }

                voice.Position %= voice.Clip.Length;
            }

            Shape(voice);
            _output.Update(voice);
        }
    }

    private void Shape(SoundVoice voice)
    {
        SoundSource source = voice.Source;
        voice.Pitch = source.Pitch;
        voice.Volume = source.IsMuted ? 0 : Math.Clamp(source.Volume * voice.Level * Volume, 0, 1);
        voice.Pan = 0;
        if (!source.IsPositioned || Listener == null)
        {
            return;
        }

        Vector3 way = source.Transform.Position - Listener.Transform.Position;
        float distance = way.Length();
        voice.Volume *= source.Near / Math.Clamp(distance, source.Near, Math.Max(source.Near, source.Far));
        voice.Pan = distance > 1e-3f ? Vector3.Dot(way / distance, Listener.Transform.Right) : 0;
    }
}
