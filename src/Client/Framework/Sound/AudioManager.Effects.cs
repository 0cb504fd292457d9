using System.Collections;
using Sideline;

/// <content>Effects and voices.</content>
public sealed partial class AudioManager
{
    private const string EffectSwitch = "SetEnvironmentAudio";
    private const string VoiceName = "Character";

    private float _effectVolumn = 1;
    private SoundSource? _characterAudio;

    /// <summary>Whether the player wants effects and voices.</summary>
    public static bool CanPlaySoundEffect => Preferences.Current.Get(EffectSwitch, 0) == 0;

    /// <summary>Loudness of the effects that play now.</summary>
    public float Effect_volumn
    {
        get => _effectVolumn;
        set
        {
            _effectVolumn = value;
            foreach (SoundSource channel in audioSourcePool.Where(channel => channel.IsPlaying))
            {
                channel.Volume = value;
            }
        }
    }

    /// <summary>Plays an effect on a free channel.</summary>
    /// <param name="clipName">Its name.</param>
    /// <param name="loop">Whether it begins again at its end.</param>
    /// <param name="clipName2">A further name; it changes nothing.</param>
    public void PlayClip([Names(NameKind.Sound)] string? clipName, bool loop = false, string? clipName2 = null)
    {
        if (CanPlay(clipName) && FreeChannel() is { } channel
            && (Cached(clipName!) ?? LoadSound(clipName!)) is { } clip)
        {
            Play(channel, clip, loop);
        }
    }

    /// <summary>Ends the first effect of a name that is being played.</summary>
    public void StopClip(string? clipName)
    {
        if (!string.IsNullOrEmpty(clipName) && CanPlaySoundEffect)
        {
            audioSourcePool.Find(channel => channel.IsPlaying && channel.Clip?.Name == clipName)?.Stop();
        }
    }

    /// <summary>Plays a clip once over the music.</summary>
    public void PlaySFX(SoundClip? clip)
    {
        if (clip is not null)
        {
            audioSource?.PlayOnce(clip);
        }
    }

    /// <summary>Plays an effect once over the music, after so many seconds.</summary>
    public void PlaySFX([Names(NameKind.Sound)] string name, float delay)
    {
        SoundClip? clip = Load(PathOf(name));
        if (delay <= 0)
        {
            PlaySFX(clip);
        }
        else
        {
            Run(PlayLater(clip, delay));
        }
    }

    /// <summary>Has a character greet.</summary>
    public void PlayCharacterClip(CharacterData? character, int skinIndex)
    {
        if (character is not null)
        {
            PlayCharacterClip(GetCharacterLobbySound(character, skinIndex));
        }
    }

    /// <summary>The clip with which a character greets; empty when he has none.</summary>
    public string GetCharacterLobbySound(CharacterData character, int skinIndex) => CharacterDataManager.skinList
        .Find(skin => skin.playerID == character.characterID && skin.skinIndex == skinIndex)?.audio ?? "";

    /// <summary>Plays a voice; it cuts off an earlier one.</summary>
    public void PlayCharacterClip(string? clipName)
    {
        if (!CanPlay(clipName))
        {
            return;
        }

        if (_characterAudio == null)
        {
            _characterAudio = (Object.Find(VoiceName) ?? new SceneObject(VoiceName, Object)).Add<SoundSource>();
        }

        if ((Cached(clipName!) ?? LoadSound(clipName!)) is { } clip)
        {
            Play(_characterAudio, clip, loop: false);
        }
        else
        {
            _characterAudio.Pause();
        }
    }

    /// <summary>Switches effects and voices on with 0 and off with anything else.</summary>
    public void SetIsPlayEffect(int value)
    {
        Preferences.Current.Set(EffectSwitch, value);
        foreach (SoundSource channel in audioSourcePool.Where(channel => channel.Clip is not null))
        {
            if (!CanPlaySoundEffect)
            {
                channel.Stop();
            }
            else if (!channel.IsPlaying)
            {
                channel.Play();
            }
        }
    }

    /// <summary>Ends all effects.</summary>
    public void StopSpecialAudio() => Effects().ForEach(channel => channel.Stop());

    /// <summary>Plays all effects again.</summary>
    public void ReStartSpecialAudio() => Effects().ForEach(channel => channel.Play());

    /// <summary>Sets the loudness of all effects.</summary>
    public void SetSpecialAudioVolume(float volume) => Effects().ForEach(channel => channel.Volume = volume);

    private static void Play(SoundSource channel, SoundClip clip, bool loop)
    {
        channel.Stop();
        channel.Loops = loop;
        channel.Pitch = 1;
        channel.Volume = GlobalConfigureManager.SET_ENVIRONMENT_MUSIC_VOLUME;
        channel.Clip = clip;
        channel.Play();
    }

    private IEnumerator PlayLater(SoundClip? clip, float delay)
    {
        yield return Wait.Seconds(delay);
        PlaySFX(clip);
    }

    private bool CanPlay(string? name) => !string.IsNullOrEmpty(name) && CanPlaySoundEffect && audioClipDic is not null;

    private List<SoundSource> Effects() => efeect_root.OrNull()?.GetAllInChildren<SoundSource>() ?? [];

    private SoundSource? FreeChannel()
    {
        SoundSource? free = audioSourcePool.Find(channel => !channel.IsPlaying);
        if (free is null && efeect_root != null)
        {
            free = efeect_root.Add<SoundSource>();
            audioSourcePool.Add(free);
        }

        return free;
    }
}
