/*
 * Passes calls on to the current SoundManager and does nothing while there is none, so callers
 * need no check of their own.
 */
using Sideline;

namespace Zanra;

/// <summary>Plays the match's sounds by their keys.</summary>
public static partial class Sound
{
    public static void Play(string clip, Character character) => SoundManager.Instance.OrNull()?.Play(clip, character);

    public static void Play(string clip, bool allowedPlaywhileInPlaying)
        => SoundManager.Instance.OrNull()?.PlaySFX(clip);

    public static void PlayBGM() => SoundManager.Instance.OrNull()?.PlayBGM();
}
