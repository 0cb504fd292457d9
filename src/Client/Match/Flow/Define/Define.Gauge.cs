/*
 * Sets the amounts, intervals and ids for a gauge as static fields rather than constants, so a
 * value assigned while the program runs reaches later reads.
 */
namespace Zanra;

// The special-move gauge.
public sealed partial class Define
{
    public static float TIMER_HELPERVIMOR = 3f;
    /// <summary>
    /// This text is not the value of the int field VIMOR_ENABLE below, which is 148; the two share
    /// only a name.
    /// </summary>
    public static string VIMOR = "VIMOR_ENABLE";
    public static float VIMOR_RELEASE_DELAY = 1f;
    public static int TRAINING_VIMOR_RECOVERYUP = 30;
    public static float VIMOR_RECOVERY_STAT_PERCENT = 0.25f;
    public static float VIMOR_RECOVERY_INTERVAL = 0.001f;
    public static float VIMOR_RECOVERY_TRAINING_INTERVAL = 1000f;
    public static float VIMOR_UI_UPDATE_INTERVAL = 0.2f;
    public static int VIMOR_RESTORE_TEXT_COUNT = 2;
    public static float VIMOR_RECOVER_VAL_WINNING_OR_TIED = 50f;
    public static float VIMOR_RECOVER_VAL_LOSING = 75f;
    public static int VIMOR_ENABLE = 148;
    public static int VIMOR_DISABLE = 149;
    public static float VIMOR_ACTION_MULTIPLIER = 0.015f;
}
