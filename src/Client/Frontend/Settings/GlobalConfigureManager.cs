using Sideline;

/// <summary>The player's settings. Most switches are stored inverted, so that an absent value means on.</summary>
public static partial class GlobalConfigureManager
{
    public static bool OPEN_DEBUG_LOG => IsOn("SetDebugLog");

    public static bool SET_OPPONENT_GRAY => IsOn("SetIdentification");

    public static bool SET_PLAY_HELPER => IsOn("SetPlayHelper");

    public static bool SHOW_BURST_SKILL_AREA => IsOn("SetBurstSkillArea");

    /// <summary>The match is played on the simple court.</summary>
    public static bool SimpleScene => Engine.Current.Preferences.Get("SimpleScene", 0) == 1;

    /// <summary>Emoticons of the other team are not shown.</summary>
    public static bool BLOCK_CHAT_EMO => Engine.Current.Preferences.Get("block_chat_emo", 1) == 2;

    public static int IN_GAME_EFFECT => Engine.Current.Preferences.Get("SetInGameEffect", 2);

    private static bool IsOn(string key) => Engine.Current.Preferences.Get(key, 0) == 0;
}
