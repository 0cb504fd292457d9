/*
 * Sets the reach, delays, angles and chances for picking up, stealing and intercepting the ball,
 * together with the behaviours that are excepted from them. The two RATIO_MIN fields are derived
 * from the percentages just above them, and the rest are independent.
 */
namespace Zanra;

// Pick-ups, steals and intercepts.
public sealed partial class Define
{
    public static float MOVESTEAL_LIMIT_DIST = 2.2f;
    public static float STEAL_LIMIT_DIST = 1.8f;
    public static float PHYSICBALL_PICKUP_DELAY_TIME = 0.8f;
    public static float STEAL_PICKUP_DELAY_TIME = 0.5f;
    public static float INTERCEPT_PICKUP_DELAY_TIME = 0.5f;
    public static float RECEIVE_FAIL_PICKUP_DELAY_TIME = 0.5f;
    /// <summary>
    /// An unsigned angle between two directions never exceeds 180, so as a limit on such an angle
    /// this shuts nothing out.
    /// </summary>
    public static float PICKUP_LIMIT_ANGLE = 180f;
    public static float DIVING_CATCH_RADIUS = 1f;
    public static float VIMOR_INTERCEPT_CATCH_DUR = 6f;
    public static float VIMOR_INTERCEPT_CATCH_RADIUS = 1f;
    public static float STEAL_PERCENT_MIN = 5f;
    /// <summary>
    /// Gives 0.05 from 5 and is fixed at initialization, so an assignment to STEAL_PERCENT_MIN at
    /// run time has to be repeated here by hand.
    /// </summary>
    public static float STEAL_PERCENT_RATIO_MIN = STEAL_PERCENT_MIN * 0.01f;
    public static float STEAL_PERCENT_BALLOWNED_MUL = 0.02f;
    public static float STEAL_PERCENT_MOVESTOP_MUL_1 = 0.15f;
    public static float STEAL_PERCENT_MOVESTOP_MUL_2 = 3f;
    public static float STEAL_PERCENT_KEEP_ANGLE = 155.25f;
    public static float STEAL_PERCENT_POSTUP_ANGLE = 105f;
    public static float STEAL_PERCENT_RECEIVE_ANGLE = 155.25f;
    public static float STEAL_PERCENT_DRIBBLE_ANGLE = 150f;
    public static float STEAL_POST_UP_FRONT_SCALE_FACTOR = 0.85f;
    public static float STEAL_POST_UP_BEHIND_SCALE_FACTOR = 1.75f;
    public static float VIMOR_DASH_STEAL_SCALE_FACTOR = 3f;
    /// <summary>
    /// An array, so its length is fixed: a further behaviour goes into the initializer or a new
    /// array, while the intercept lists below can grow in place.
    /// </summary>
    public static CharacterBehaviour.ID[] STEAL_AND_CATCH_EXCEPT_BEHAVIOURS =
        [CharacterBehaviour.ID.VimorNewbieDrivein];
    public static float ADD_MOVESTEAL_PERCENT_WHEN_OVERHEAD_RECEIVE = 1.5f;
    public static float INTERCEPT_PERCENT_MIN = 5f;
    public static float INTERCEPT_PERCENT_RATIO_MIN = INTERCEPT_PERCENT_MIN * 0.01f;
    public static int INTERCEPT_COOLDOWN_TIME_INDEX = 8;
    public static List<CharacterBehaviour.ID> EXCEPT_BEHAV_INTERCEPT = [CharacterBehaviour.ID.BaseballPass];
    /// <summary>
    /// Empty but not null, so it can be searched or looped over without a null check, and it
    /// excepts no behaviour until one is added.
    /// </summary>
    public static List<CharacterBehaviour.ID> EXCEPT_BEHAV_VIMOR_INTERCEPT = [];
}
