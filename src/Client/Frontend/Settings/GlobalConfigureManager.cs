using Sideline;

/// <summary>The player's settings. Most switches are stored inverted, so that an absent value means on.</summary>
public static partial class GlobalConfigureManager
{
    public static bool OPEN_DEBUG_LOG => IsOn("SetDebugLog");

    public static bool SET_OPPONENT_GRAY => IsOn("SetIdentification");

    public static bool SET_PLAY_HELPER => IsOn("SetPlayHelper");

    /// <summary>The stick on the screen stays where it is.</summary>
    public static bool SET_JOYSTICK => IsOn("SetJoyStick");

    public static bool SHOW_BURST_SKILL_AREA => IsOn("SetBurstSkillArea");

    /// <summary>The match is played on the simple court.</summary>
    public static bool SimpleScene => Engine.Current.Preferences.Get("SimpleScene", 0) == 1;

    /// <summary>Emoticons of the other team are not shown.</summary>
    public static bool BLOCK_CHAT_EMO => Engine.Current.Preferences.Get("block_chat_emo", 1) == 2;

    public static int IN_GAME_EFFECT => Engine.Current.Preferences.Get("SetInGameEffect", 2);

    /// <summary>Whether there is music.</summary>
    public static bool OPEN_BACKGROUND_MUSIC
    {
        get => IsOn("SetBackgroundAudio");
        set => Preferences.Current.Set("SetBackgroundAudio", value ? 0 : 1);
    }

    /// <summary>Whether there are effects and voices.</summary>
    public static bool OPEN_ENVIRONMENT_MUSIC
    {
        get => IsOn("SetEnvironmentAudio");
        set => Preferences.Current.Set("SetEnvironmentAudio", value ? 0 : 1);
    }

    /// <summary>Loudness of the music, from 0 to 1.</summary>
    public static float SET_BACKGROUND_MUSIC_VOLUME
    {
        get => Preferences.Current.Get("SetBackgroundAudioVolume", 0.5f);
        set => Preferences.Current.Set("SetBackgroundAudioVolume", value);
    }

    /// <summary>Loudness of effects and voices, from 0 to 1.</summary>
    public static float SET_ENVIRONMENT_MUSIC_VOLUME
    {
        get => Preferences.Current.Get("SetEnvironmentAudioVolume", 0.5f);
        set => Preferences.Current.Set("SetEnvironmentAudioVolume", value);
    }

    private static bool IsOn(string key) => Engine.Current.Preferences.Get(key, 0) == 0;
}
