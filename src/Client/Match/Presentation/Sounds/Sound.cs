using Sideline;

namespace Zanra;

/// <summary>Plays the match's sounds by their keys. Without a sound manager in the scene it is silent.</summary>
public static class Sound
{
    public static void Play(string clip, bool allowedPlaywhileInPlaying)
        => SoundManager.Instance?.Play(clip, allowedPlaywhileInPlaying);

    public static void Play(string clip, Character character) => SoundManager.Instance?.Play(clip, character);

    public static void Play(string clip, SoundSource? source) => Play(clip, source, isUser: true);

    public static void Play(string clip, SoundSource? source, bool isUser)
        => SoundManager.Instance?.Play(clip, source, isUser);

    public static void PlayBGM() => SoundManager.Instance?.PlayBGM();
}
