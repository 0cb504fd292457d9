namespace Sideline;

/// <summary>Plays nothing.</summary>
public sealed class SilentOutput : ISoundOutput
{
    /// <inheritdoc/>
    public void Start(SoundVoice voice)
    {
    }

    /// <inheritdoc/>
    public void Update(SoundVoice voice)
    {
    }

    /// <inheritdoc/>
    public void Stop(SoundVoice voice)
    {
    }
}
