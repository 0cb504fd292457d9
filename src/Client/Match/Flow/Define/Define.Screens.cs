/*
 * Sets the times, distances and partner conditions for screens and for moves that two characters
 * make together. Characters are named by id and permitted partner behaviours by
 * CharacterBehaviour.ID, so these values have to follow any renumbering or renaming there.
 */
namespace Zanra;

// Screens and two-player moves.
public sealed partial class Define
{
    public static uint DEFAULT_SCREEN_TARGET_UID = 10000;
    public static float SCREEN_DURATION_TIME = 2f;
    public static float SCREEN_STUCK_TIME = 0.5f;
    public static float SCREEN_RELEASE_TIME = 0.5f;
    /// <summary>
    /// Four times SCREEN_RELEASE_TIME. Nothing in this class chooses between the two by
    /// m_CountryCode, so the reading code has to pick one.
    /// </summary>
    public static float SCREEN_RELEASE_TIME_KOR = 2f;
    public static float SCREEN_PICK_AND_RUN_DELAY = 0.5f;
    public static float SCREEN_MIN_DIST = 3f;
    public static float OFFENCE_SCREEN_ANGLE = 30f;
    public static float OFFENCE_SCREEN_FALLDOWN_SCALE_FACTOR = 1f;
    /// <summary>
    /// Has to stay at or below the maximum in the next field, or no duration lies between them.
    /// </summary>
    public static float VIMOR_MOVING_SCREEN_DURATION_MIN = 1f;
    public static float VIMOR_MOVING_SCREEN_DURATION_MAX = 2f;
    public static float VIMOR_MOVING_SCREEN_PREDICT_TIME = 1f;
    public static float VIMOR_MOVING_SCREEN_ANGLE = 40f;
    public static float VIMOR_MOVING_SCREEN_SYNC = 0.1f;
    public static uint COUPLE_RUN_CHARACTER_ID = 54;
    public static CharacterBehaviour.ID COUPLE_RUN_PARTNER_BEHAV_ID = CharacterBehaviour.ID.VimorMovingScreen;
    public static float COUPLE_RUN_DISTANCE = 1f;
    public static float COUPLE_LIFT_STAND_SCALE = 10f;
    public static float COUPLE_LIFT_STAND_REMOTE_SCALE = 10f;
    public static float COUPLE_LIFT_STAND_DESTINATION = 2f;
    public static uint VIMOR_LIFT_DUNK_CHARACTER_ID = 55;
    public static float VIMOR_LIFT_DUNK_DESTINATION = 3f;
    public static float VIMOR_LIFT_DUNK_PRE_SCALE = 10f;
    public static float VIMOR_LIFT_DUNK_SCALE = 3f;
    public static float VIMOR_LIFT_DUNK_REMOTE_SCALE = 10f;
    /// <summary>
    /// The distance band runs from 2 to 3, while the partner has a wider limit of its own, 5.
    /// VIMOR_LIFT_DUNK_DESTINATION also holds 3 but doesn't follow a change here.
    /// </summary>
    public static float VIMOR_LIFT_DUNK_MIN_DISTANCE = 2f;
    public static float VIMOR_LIFT_DUNK_MAX_DISTANCE = 3f;
    public static float VIMOR_LIFT_DUNK_MAX_DISTANCE_PARTNER = 5f;
    /// <summary>
    /// One list shared by all its readers: adding or removing an entry at run time changes it for
    /// each of them. COUPLE_RUN_PARTNER_BEHAV_ID, by contrast, holds a single behaviour.
    /// </summary>
    public static List<CharacterBehaviour.ID> VIMOR_LIFT_DUNK_PARTNER_BEHAV_ID =
    [
        CharacterBehaviour.ID.CharacterMove,
        CharacterBehaviour.ID.Defstance,
    ];
    public static float VIMOR_LIFT_DUNK_ANGLE = 40f;
    public static float SCREEN_UI_DURATION = 3f;
    public static int SCREEN_UI_INDEX = 11;
    public static float SCREEN_BUTTON_COOL_TIME = 3f;
}
