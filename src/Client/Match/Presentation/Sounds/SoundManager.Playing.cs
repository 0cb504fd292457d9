/*
 * Looks sounds up by key and starts them on the shared source, the crowd's, a given one or a
 * player's own. Keyed calls go through Find, which takes one variant from the dictionaries filled
 * at loading; an unknown key is logged and nothing is played. Only the overload for a character
 * hands Find a player, so the others get the first variant.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Playing effects and the crowd.</content>
public partial class SoundManager
{
    /// <summary>Chooses among the variants of a key: one for the weight of the player, or the first.</summary>
    public SoundEffect? Find(SOUND_TYPE type, string clip, Character? character = null)
    {
        Dictionary<string, List<SoundEffect>> sounds = type == SOUND_TYPE.ETC ? soundETCBundle : soundBundle;
        if (!sounds.TryGetValue(clip, out List<SoundEffect>? variants) || variants.Count == 0)
        {
            TypeDebug.wrn(TypeDebug.LogType.Sound, "There is no sound ", clip);
            return null;
        }

        TypeDebug.log(TypeDebug.LogType.Sound, clip);
        SoundEffect.BodyType wanted = WeightOf(character);
        // Counts matches so far: the first is taken for certain, the second replaces it one time
        // in two, the third one time in three, which leaves each of three a third.
        int fitting = 0;
        SoundEffect chosen = variants[0];
        foreach (SoundEffect variant in variants)
        {
            // Each of those that fit has the same chance to stay.
            if (wanted != SoundEffect.BodyType.None && variant.bodyType == wanted
                && Chance.Show.Range(0, ++fitting) == 0)
            {
                chosen = variant;
            }
        }

        return chosen;
    }

    public void Play([Names(NameKind.Effect)] string clip, bool allowedPlaywhileInPlaying)
    {
        // A sound that may not interrupt is dropped, not queued, while the shared source is busy.
        if (se != null && (allowedPlaywhileInPlaying || !se.IsPlaying))
        {
            Find(SOUND_TYPE.EFFECT, clip)?.Play(se);
        }
    }

    public void Play([Names(NameKind.Effect)] string clip, Character character)
    {
        // Muting is checked here because this path bypasses SoundEffect.Play, which checks it for
        // the other overloads.
        if (!isSFXMuted && character != null
            && Find(SOUND_TYPE.EFFECT, clip, character) is { audioClip: { } sound } effect)
        {
            character.sound.OrNull()?.PlaySFX(sound, effect.volume);
        }
    }

    public void Play([Names(NameKind.Effect)] string clip, SoundSource? source, bool isUser)
    {
        if (source != null)
        {
            Find(SOUND_TYPE.EFFECT, clip)?.Play(source);
        }
    }

    /// <summary>Plays a line on a source after some tenths of a second.</summary>
    public IEnumerator Play(SoundSource? source, SoundClip clip, int time) => Say(time, () => Sound.Play(source, clip));

    public void PlaySFX([Names(NameKind.Effect)] string clip) => Play(clip, se, isUser: true);

    public void ETC_Sound([Names(NameKind.Extra)] string clip)
    {
        if (gallery == null || Find(SOUND_TYPE.ETC, clip) is not { } effect)
        {
            return;
        }

        // The clip is exchanged even while effects are muted; only volume and playback are
        // skipped.
        gallery.Clip = effect.audioClip;
        if (!isSFXMuted)
        {
            gallery.Volume = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME;
            gallery.Play();
        }
    }

    public void Gallery_Play(string clip) => ETC_Sound(clip);

    /// <summary>
    /// No character, no table row or an unlisted body shape gives None, so Find keeps the first
    /// variant.
    /// </summary>
    private static SoundEffect.BodyType WeightOf(Character? character)
        => character?.table is { } row ? SoundEffect.bodyTypeDictionary.GetValueOrDefault(row.bodyShape) : default;
}
