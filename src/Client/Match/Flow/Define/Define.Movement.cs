/*
 * Holds the distances, angles, times and rates for moving on the court and for contact between
 * characters. Stage reads MIN_LAY_COL_DIST when it looks for the three-point line on the way to
 * the rim. Its own bounds come from the movable area's box, not from the ground limits here.
 */
using System.Numerics;

namespace Zanra;

// Court bounds, movement, contact and box-outs.
public sealed partial class Define
{
    public static Vector3 BASELINE_ORIGIN = new(0f, 0f, 14f);
    public static float BOX_OUT_INTERVAL = 1f;
    public static float BOUND_BALL_CHECK_INTERVAL = 1f;
    public static float KEEP_CHECK_INTERVAL = 5f;
    public static float BOXOUT_COLLISION_SCALE = 1.8f;
    public static float BOXOUT_KEEPTIME = 0.3f;
    public static float BOXOUT_COLLIDE_ANGLE = 30f;
    public static float COLLISION_SCALE = 0.7f;
    public static float CHARACTER_RADIUS = 0.5f;
    public static float CHARACTER_RADIUS_MOVE = 0.45f;
    public static float CHARACTER_RADIUS_SCREEN = 0.55f;
    public static float MOVE_RECEIVE_ANGLE = 60f;
    public static float LIMIT_DRIBBLE_COL_DIST = 2f;
    public static float MOVE_COLLISION_SKIP_SECOND = 0.05f;
    public static float BOUNDARY_SCOPE_DIST = 2f;
    public static float fBOUNDARY_TAGET_DIST = 0.5f;
    /// <summary>
    /// With the three limits below this spans 15 across and 11.4 along the court.
    /// Stage.IsGoingOutOfStage tests another box, so a change here leaves that test as it was.
    /// </summary>
    public static float fGROUND_MIN_X = -7.5f;
    public static float fGROUND_MAX_X = 7.5f;
    public static float fGROUND_MAX_Z = 13.7f;
    public static float fGROUND_MIN_Z = 2.3f;
    /// <summary>
    /// A diameter, so it has to be halved before it is compared with the radii above: 0.35 against
    /// 0.5 for CHARACTER_RADIUS.
    /// </summary>
    public static float DEFAULT_COL_DIAMETER = 0.7f;
    /// <summary>
    /// At this distance from the rim or nearer, Stage.MeetsOnWayToRim casts no ray and reports no
    /// hit, so a place 0.03 away counts as inside. This also keeps a zero-length way to the rim
    /// from being normalized.
    /// </summary>
    public static float MIN_LAY_COL_DIST = 0.05f;
    public static float COL_MOVE_SEND_LIMIT = 0.05f;
    public static float COLL_MOVE_OFFSET = 0.1f;
    public static float MOVE_STOP_SCOPE = 0.05f;
    public static float CIRCLE_MOVE_SPEED = -1000f;
    public static float COLLIDE_EVENT_TIME = 1f;
    public static float DEFENCE_COLLIDE_EFFECT_LIFE_CYCLE = 0.2f;
    public static float DEFENCE_STOP_SECOND = 0.8f;
    /// <summary>
    /// The three rates of this set add up to 100 (0 + 100 + 0), so raising one means lowering
    /// another to keep the total.
    /// </summary>
    public static float RUN_DEFENCE_COLLIDE_STOP_RATE = 0f;
    public static float RUN_DEFENCE_COLLIDE_MOVE_RATE = 100f;
    public static float RUN_DEFENCE_COLLIDE_STUN_RATE = 0f;
    /// <summary>
    /// The four outcomes of a lost contact add up to 100: 90 + 0 + 9 + 1.
    /// </summary>
    public static float DRIBBLE_DEFENCE_LOSE_MOVE_RATE = 90f;
    public static float DRIBBLE_DEFENCE_LOSE_COLLIDE_RATE = 0f;
    public static float DRIBBLE_DEFENCE_LOSE_PIVOT_RATE = 9f;
    public static float DRIBBLE_DEFENCE_LOSE_STUN_RATE = 1f;
    /// <summary>
    /// The won set has no stun rate and still adds up to 100: 97 + 0 + 3.
    /// </summary>
    public static float DRIBBLE_DEFENCE_WIN_MOVE_RATE = 97f;
    public static float DRIBBLE_DEFENCE_WIN_COLLIDE_RATE = 0f;
    public static float DRIBBLE_DEFENCE_WIN_PIVOT_RATE = 3f;
    public static float INVINCIBLE_DURATION = 1f;
    public static Vector3 POS_FREETHROW = new(0f, 0.12f, 8.15f);
    public static float CROSSOVER_BACK_IGNORE_COLLISION_ANGLE = 90f;
    public static float DRIVEIN_COLLIDE_WITH_HIGH_DEF_PROB = 85f;
    public static float DRIVEIN_COLLIDE_WITH_DEF_PROB = 40f;
    public static float TURN_AROUND_IN_SCALE = 4f;
    public static float REACTION_TURN_AROUND_SCALE = 3f;
}
