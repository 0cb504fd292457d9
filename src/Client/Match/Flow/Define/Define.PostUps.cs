/*
 * Sets the ranges, angles and cooldowns for post-ups, turnarounds, dashes and ankle breakers, as
 * plain numbers whose checks are made by the code that reads them.
 */
namespace Zanra;

// Post-ups, turnarounds, defensive dashes, ankle breakers and spins.
public sealed partial class Define
{
    public static float VIMOR_BULLDOZER_DISTANCE_FROM_RIM = 1.5f;
    public static float VIMOR_BULLDOZER_COLLISION_ANGLE = 220f;
    public static float VIMOR_SPIN_MOVE_COOL_TIME = 0.5f;
    public static float ANKLE_BREAK_DISTANCE_MIN = 2f;
    public static float ANKLE_BREAK_DEFAULT_RADIUS = 2f;
    public static float ANKLE_BREAK_NEWBIE_DRIVE_IN_RADIUS = 2.5f;
    public static float ANKLE_BREAK_VIMOR_BACKROLL_TURN_RADIUS = 2.5f;
    public static float ANKLE_BREAK_VIMOR_BACKROLL_TURN_ANGLE = 210f;
    public static float POST_UP_RADIUS = 3f;
    /// <summary>
    /// An unsigned angle between two directions is at most 180, so 200 limits something only as the
    /// full width of a sector, 100 to either side. Compared directly with such an angle it would
    /// let everything through. The same holds for the 210 and 220 above.
    /// </summary>
    public static float POST_UP_ANGLE = 200f;
    public static float POST_UP_INTERVAL = 1f;
    public static float POST_UP_DURATION = 0.1f;
    /// <summary>
    /// Lower end of a band that runs to 6.5 in the next field; raised above that, the band would be
    /// empty.
    /// </summary>
    public static float POST_UP_DISTANCE_TO_RIM_MIN = 1f;
    public static float POST_UP_DISTANCE_TO_RIM_MAX = 6.5f;
    public static float POST_UP_COOLDOWN_TIME = 1f;
    public static float POST_UP_COLLISION_INTERVAL = 1f;
    public static float TURNAROUNDJUMP_ANGLE = 90f;
    public static float TURNAROUNDJUMP_SCALE_VALUE = 1f;
    public static float TURNAROUNDJUMP_PERMITTED_SCALE = 2.5f;
    public static float DEFENSE_DASH_DEST_DIST = 0.5f;
    public static float DEFENSE_DASH_SCALE_VALUE = 0.8f;
    public static float DEFENSE_DASH_PERMITTED_SCALE = 2.5f;
    public static int POST_SPIN_DOUBLE_FAKE_LEVEL = 3;
}
