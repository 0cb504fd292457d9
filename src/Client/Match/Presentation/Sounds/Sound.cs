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

    /// <summary>
    /// Plays a clip on a source instead of what that one plays, as loud as the player wants effects to be, or not at all.
    /// </summary>
    internal static void Play(SoundSource? source, SoundClip? clip, float share = 1)
    {
        if (source != null && clip is not null
            && !(SoundManager.Instance?.isSFXMuted ?? !GlobalConfigureManager.OPEN_ENVIRONMENT_MUSIC))
        {
            source.Volume = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME * share;
            source.Clip = clip;
            source.Play();
        }
    }
}
