using Sideline;

/// <summary>The player's settings. Most switches are stored inverted, so that an absent value means on.</summary>
[Patchable]
public static partial class GlobalConfigureManager
{
    public const string SetBurstSkillArea = "SetBurstSkillArea";

    private const int AllEffects = 1;
    private const int FewerEffects = 2;

    /// <summary>The group of basic lessons that begins when no other is named.</summary>
    public static int BASIC_TRAINING_SUB_TYPE = 1;

    /// <summary>Which basic lessons are done.</summary>
    public static List<bool> BASIC_TRAINING_INIT_SMALL_TYPELIST = [];

    /// <summary>The highest section of advanced training that is done.</summary>
    public static int MAX_VALUE_GAMETRAIN;

    /// <summary>What the chat of a match offers to say.</summary>
    public static List<string> QUICK_COMMAND = [];

    /// <summary>Whether there is music.</summary>
    public static bool OPEN_BACKGROUND_MUSIC
    {
        get => IsOn(CommonData.SetBackgroundAudio);
        set => Switch(CommonData.SetBackgroundAudio, value);
    }

    /// <summary>Whether there are effects and voices.</summary>
    public static bool OPEN_ENVIRONMENT_MUSIC
    {
        get => IsOn(CommonData.SetEnvironmentAudio);
        set => Switch(CommonData.SetEnvironmentAudio, value);
    }

    public static bool OPEN_TEAM_CHAT
    {
        get => IsOn(CommonData.SetChatShield);
        set => Switch(CommonData.SetChatShield, value);
    }

    /// <summary>Whether the messages of friends float across the lobby.</summary>
    public static bool OPEN_FRIEND_BARRAGE
    {
        get => IsOn(CommonData.SetIfBarrage);
        set => Switch(CommonData.SetIfBarrage, value);
    }

    public static bool OPEN_VIBRATION
    {
        get => IsOn(CommonData.SetVibrate);
        set => Switch(CommonData.SetVibrate, value);
    }

    /// <summary>Whether a match has the developers' tools. Only a developer's ever does.</summary>
    public static bool OPEN_DEBUG_LOG
    {
        get => DeveloperMode.IsOn && IsOn(CommonData.SetDebugLog);
        set => Switch(CommonData.SetDebugLog, value);
    }

    public static bool SET_OPPONENT_GRAY
    {
        get => IsOn(CommonData.SetIdentification);
        set => Switch(CommonData.SetIdentification, value);
    }

    public static bool SET_PLAY_HELPER
    {
        get => IsOn(CommonData.SetPlayHelper);
        set => Switch(CommonData.SetPlayHelper, value);
    }

    /// <summary>The stick on the screen stays where it is.</summary>
    public static bool SET_JOYSTICK
    {
        get => IsOn(CommonData.SetJoyStick);
        set => Switch(CommonData.SetJoyStick, value);
    }

    /// <summary>Whether the floor shows where a special move can begin.</summary>
    public static bool SHOW_BURST_SKILL_AREA
    {
        get => IsOn(SetBurstSkillArea);
        set => Switch(SetBurstSkillArea, value);
    }

    public static bool SET_PREROGATIVE
    {
        get => Stored.Get(CommonData.SetPrerogative, 1) == 1;
        set => Stored.Set(CommonData.SetPrerogative, value ? 1 : 0);
    }

    public static bool SET_BGM
    {
        get => Stored.Get(CommonData.SetBGM, 1) == 1;
        set => Stored.Set(CommonData.SetBGM, value ? 1 : 0);
    }

    /// <summary>Whether marks lie under the players of a match.</summary>
    public static bool SHOW_MARKS
    {
        get => Stored.Get(Zanra.UIInMatchOptions.PLAYERPREFS_SET_MARK_UI, 1) != 0;
        set => Stored.Set(Zanra.UIInMatchOptions.PLAYERPREFS_SET_MARK_UI, value ? 1 : 0);
    }

    /// <summary>The match is played on the simple court.</summary>
    public static bool SimpleScene
    {
        get => Stored.Get(CommonData.SimpleScene, 0) == 1;
        set => Stored.Set(CommonData.SimpleScene, value ? 1 : 0);
    }

    /// <summary>Emoticons of the other team are not shown.</summary>
    public static bool BLOCK_CHAT_EMO
    {
        get => Stored.Get(CommonData.BlockChatEmo, 1) == 2;
        set => Stored.Set(CommonData.BlockChatEmo, value ? 2 : 1);
    }

    public static int SET_CAMERAVIEW_MODE
    {
        get => Stored.Get(CommonData.SetCameraMode, 0);
        set => Stored.Set(CommonData.SetCameraMode, value);
    }

    /// <summary>Which effects a match shows: 3 none, 2 those that are always on, anything else all.</summary>
    public static int IN_GAME_EFFECT
    {
        get => Stored.Get(CommonData.SetInGameEffect, FewerEffects);
        set => Stored.Set(CommonData.SetInGameEffect, value);
    }

    /// <summary>Whether a match shows all effects, not only those that inform. Who has never chosen sees them all.</summary>
    public static bool SHOW_ALL_EFFECTS
    {
        get => Stored.Get(CommonData.SetInGameEffect, AllEffects) == AllEffects;
        set => IN_GAME_EFFECT = value ? AllEffects : FewerEffects;
    }

    /// <summary>The announcer's voice.</summary>
    public static int SET_MC_VOICE
    {
        get => Stored.Get(CommonData.SetMCVoice, 1);
        set => Stored.Set(CommonData.SetMCVoice, value);
    }

    /// <summary>Loudness of the music, from 0 to 1.</summary>
    public static float SET_BACKGROUND_MUSIC_VOLUME
    {
        get => Stored.Get(CommonData.SetBackgroundAudioVolume, 0.5f);
        set => Stored.Set(CommonData.SetBackgroundAudioVolume, value);
    }

    /// <summary>Loudness of effects and voices, from 0 to 1.</summary>
    public static float SET_ENVIRONMENT_MUSIC_VOLUME
    {
        get => Stored.Get(CommonData.SetEnvironmentAudioVolume, 0.5f);
        set => Stored.Set(CommonData.SetEnvironmentAudioVolume, value);
    }

    private static Preferences Stored => Preferences.Current;

    public static List<string> GetQuickCommand() => QUICK_COMMAND;

    /// <summary>A match takes an absent value for fewer effects, so one is written for who has never chosen.</summary>
    internal static void SettleEffects()
    {
        if (!Stored.Has(CommonData.SetInGameEffect))
        {
            SHOW_ALL_EFFECTS = true;
        }
    }

    private static bool IsOn(string key) => Stored.Get(key, 0) == 0;

    private static void Switch(string key, bool isOn) => Stored.Set(key, isOn ? 0 : 1);
}
