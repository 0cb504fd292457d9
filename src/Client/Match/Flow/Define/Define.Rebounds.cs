/*
 * Sets the reach, angles, heights and charge times for rebounds and loose balls, as independent
 * fields even where two of them hold the same number.
 */
namespace Zanra;

// Rebounds and loose balls.
public sealed partial class Define
{
    public static float DOUBLE_TAB_TIME = 0.15f;
    public static float MIN_BALL_HEIGHT = 1.2f;
    public static float MAX_DISTANCE_BETWEEN_BALL_AND_PLAYER = 1.7f;
    public static float RANGE_ENABLE = 4f;
    public static float HEIGHT_ENABLE = 1f;
    public static float REBOUND_ANIM_DISTANCE = 1f;
    public static float REBOUND_ANIM_ANGLE = 90f;
    public static float REBOUND_ANIM_MAX_RANGE = 5f;
    public static float REBOUND_ANIM_HEIGHT = 2f;
    /// <summary>
    /// The box-out set and the EVERY set below share range 2 and angle 130 and differ only in the
    /// penalty, 0.85 against 0.9. They are separate fields, so widening one leaves the other alone.
    /// </summary>
    public static float REBOUND_BOXOUT_RANGE = 2f;
    public static float REBOUND_BOXOUT_ANGLE = 130f;
    public static float REBOUND_BOXOUT_PENALTY = 0.85f;
    public static float REBOUND_EVERY_RANGE = 2f;
    public static float REBOUND_EVERY_ANGLE = 130f;
    public static float REBOUND_EVERY_PENALTY = 0.9f;
    public static float POWER_REBOUND_STRETCH = 1.08f;
    public static float VIMOR_RECOVER_REBOUND_DISTANCE = 4f;
    public static float VIMOR_RECOVER_BLOCK_DISTANCE = 3f;
    public static float VIMOR_CHARGE_REBOUND_CHARGE_READY_TIME = 0.5f;
    public static float VIMOR_CHARGE_REBOUND_REBOUND_WAIT_TIME = 3f;
    /// <summary>
    /// Two of these make up the maximum in the next field, 0.2 + 0.2 = 0.4; a change to one shifts
    /// how many steps fit under the other.
    /// </summary>
    public static float VIMOR_CHARGE_REBOUND_CHARGE_RANGE_BONUS = 0.2f;
    public static float VIMOR_CHARGE_REBOUND_MAX_CHARGE_RANGE_BONUS = 0.4f;
}
