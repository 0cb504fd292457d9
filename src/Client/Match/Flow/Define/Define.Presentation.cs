/*
 * Collects name keys, ids, volumes, durations and rank numbers for the interface and the training,
 * with no code here that ties related values together.
 */
namespace Zanra;

// Presentation, interface and training.
public sealed partial class Define
{
    /// <summary>
    /// The number at the end of the key is the character id in the next field, and the supporter
    /// and healer pairs follow the same pattern. Nothing derives one from the other, so change both
    /// together.
    /// </summary>
    public static string BASIC_TRAINING_HELPER_NAME_KEY = "playername_28";
    public static int BASIC_TRAINING_HELPER_CHARACTER_ID = 28;
    public static string BASIC_TRAINING_SUPPORTER_NAME_KEY = "playername_4";
    public static int BASIC_TRAINING_SUPPORTER_CHARACTER_ID = 4;
    public static string BASIC_TRAINING_HEALER_NAME_KEY = "playername_11";
    public static int BASIC_TRAINING_HEALER_CHARACTER_ID = 11;
    public static float SLOW_MOTION_POWER = 0.2f;
    public static float SLOW_MOTINO_DURATION = 2f;
    public static float CHARACTER_VOICE_VOLUME = 0.5f;
    public static float CHARACTER_SFX_VOLUME = 0.5f;
    public static float TIMER_CHATCOOLDOWN = 5f;
    public static float TIMER_HELPERHIDE = 3f;
    public static float ASSIST_EFFECT_DURATION = 3f;
    public static string FREE_THROW_EFFECT = "";
    public static uint RANK_USE_TEXT_STARTS_WITH = 4;
    public static uint RANK_BACKGROUND_A_STARTS_WITH = 4;
    /// <summary>
    /// Equal to RANK_BACKGROUND_A_STARTS_WITH by value only; for B the two fields hold 5 and 50, so
    /// they can't be swapped.
    /// </summary>
    public static uint RANK_BACKGROUND_A = 4;
    public static uint RANK_BACKGROUND_B_STARTS_WITH = 50;
    public static uint RANK_BACKGROUND_B = 5;
    /// <summary>
    /// Dividing a uint by this drops the remainder, so 250 gives 2 with 50 left over. It must not
    /// become zero, because integer division would then throw.
    /// </summary>
    public static uint CLUBLEAGUE_DIVIDER = 100;
    public static string ACCESSOTY_PACH = "";
    public static float EMOTICON_TIME = 1.5f;
    /// <summary>
    /// The text repeats the field's name, as in the three fields after it, but isn't tied to it:
    /// renaming the field leaves the text unchanged.
    /// </summary>
    public static string NOTICE_INGAME_CHAT_NAME = "NOTICE_INGAME_CHAT_NAME";
    public static string OBSERCER_LIST_PICK_YOU = "OBSERCER_LIST_PICK_YOU";
    public static string OBSERCER_LIST_PICK_MYTEAM = "OBSERCER_LIST_PICK_MYTEAM";
    public static string OBSERCER_LIST_PICK_ENEMYTEAM = "OBSERCER_LIST_PICK_ENEMYTEAM";
    public static float TUTORIAL_RUN_STAT = 70f;
}
