using Sideline;

/// <content>Music.</content>
public sealed partial class AudioManager
{
    private const string MusicSwitch = "SetBackgroundAudio";

    /// <summary>Takes the place of <see cref="PlayBGM(SoundClip, bool, bool)"/> when a script sets it.</summary>
    public static LuaFunction? __hook__PlayBGM;

    private SoundSource? audioSource;
    private SoundClip? audioClip;

    /// <summary>Whether the player wants music.</summary>
    public static bool IsPlayBGM => Preferences.Current.Get(MusicSwitch, 0) == 0;

    /// <summary>Whether there is a channel for music and it plays.</summary>
    public bool IfAuioPlaying => audioSource is { IsPlaying: true };

    /// <summary>Whether there is a channel for music.</summary>
    public bool BGMAudioSource => audioSource != null;

    /// <summary>Loudness of the music.</summary>
    public float AudioSourceVolume
    {
        get => audioSource?.Volume ?? 0;
        set
        {
            if (audioSource is not null)
            {
                audioSource.Volume = value;
            }
        }
    }

    /// <summary>Whether the music is silent.</summary>
    public bool IsMute
    {
        get => audioSource?.IsMuted ?? false;
        set
        {
            if (audioSource is not null)
            {
                audioSource.IsMuted = value;
            }
        }
    }

    /// <summary>Changes the music.</summary>
    /// <param name="clip">The piece; none changes nothing.</param>
    /// <param name="loop">Whether it begins again at its end.</param>
    /// <param name="play">Whether it is heard.</param>
    public void PlayBGM(SoundClip? clip, bool loop, bool play)
    {
        if (__hook__PlayBGM is { } hook)
        {
            hook.Call(this, clip, loop, play);
            return;
        }

        if (clip is null)
        {
            return;
        }

        audioClip = clip;
        audioSource ??= Object.Add<SoundSource>();
        audioSource.Loops = loop;
        audioSource.Pause();
        audioSource.Clip = clip;
        audioSource.IsMuted = !play;
        if (play)
        {
            audioSource.Volume = GlobalConfigureManager.SET_BACKGROUND_MUSIC_VOLUME;
            audioSource.Play();
        }
    }

    /// <summary>Plays the present piece, or the lobby's.</summary>
    public void PlayBGM() => PlayLooped(audioClip ?? Track("lobby"));

    /// <summary>Switches the music on with 0 and off with anything else, and plays.</summary>
    public void PlayBGM(int value)
    {
        Preferences.Current.Set(MusicSwitch, value);
        PlayBGMNormal();
    }

    /// <summary>Plays the music of the login.</summary>
    public void PlayBGMLogin() => PlayLooped(Choose("Lobby_BG1", "Lobby_BG2", "Lobby_BG3"));

    /// <summary>Plays the present piece, or that of the login.</summary>
    public void PlayBGMNormal()
    {
        PlayLooped(audioClip ?? Choose("Lobby_BG1", "Lobby_BG2", "Lobby_BG3"));
        KeepSwitch();
    }

    /// <summary>Plays the music before a match.</summary>
    public void PlayBGMFightReady() => PlayLooped(Choose("Lobby_BG3", "Lobby_BG2", "Lobby_BG1"));

    /// <summary>Plays a piece of the lobby once.</summary>
    public void PlayLobbyBGMClip(string name)
    {
        PlayBGM(Track(name) ?? Load($"{Folder}{name}.mp3"), loop: false, IsPlayBGM);
        KeepSwitch();
    }

    /// <summary>Plays a piece again and again.</summary>
    public void PlayBGMClip(string name)
    {
        PlayLooped(Track(name));
        KeepSwitch();
    }

    /// <summary>Lets go of what playing a piece took.</summary>
    public void UnLoadBGMClip(string name) => Cached(name)?.Release();

    /// <summary>Ends the music.</summary>
    public void StopAudio() => audioSource?.Stop();

    /// <summary>Has the music stand still.</summary>
    public void AudioPause() => audioSource?.Pause();

    /// <summary>Plays the music on. If it plays, it does not begin anew.</summary>
    public void PlayAudio()
    {
        if (audioSource is { Clip: not null, IsClipPlaying: false })
        {
            audioSource.Play();
        }
    }

    /// <summary>Has the music go on unheard.</summary>
    public void FakeAudioPause() => AudioSourceVolume = 0;

    /// <summary>Has the music heard again.</summary>
    public void FakeAudioReStart() => AudioSourceVolume = GlobalConfigureManager.SET_BACKGROUND_MUSIC_VOLUME;

    private static void KeepSwitch() => Preferences.Current.Set(MusicSwitch, IsPlayBGM ? 0 : 1);

    private void PlayLooped(SoundClip? clip) => PlayBGM(clip, loop: true, IsPlayBGM);

    private SoundClip? Track(string name) => Cached(name) ?? Load($"{Folder}{name}.ogg");

    private SoundClip? Choose(string name, params ReadOnlySpan<string> others)
    {
        foreach (string other in others)
        {
            UnLoadBGMClip(other);
        }

        return Track(name);
    }
}
