namespace Sideline;

/// <summary>Makes voices heard. Without a device nothing does, and the game goes on all the same.</summary>
public interface ISoundOutput
{
    /// <summary>Begins to play a voice from its position.</summary>
    void Start(SoundVoice voice);

    /// <summary>Follows a change of loudness, pan, pitch or pause; called once a frame for every voice.</summary>
    void Update(SoundVoice voice);

    /// <summary>Ends a voice.</summary>
    void Stop(SoundVoice voice);
}
