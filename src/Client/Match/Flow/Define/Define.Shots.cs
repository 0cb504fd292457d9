/*
 * Sets the zones, tolerances and scales for shots, blocks and chip-outs. Stage compares floor
 * distances to the rim with SHOOT_NEAR, JUMPSHOTSIDE and SHOOT_BOTTOM, so changing one of these
 * moves the matching zone. The lower bound for a shot's chance is kept both as a percentage and as
 * a ratio.
 */
namespace Zanra;

// Shots, blocks and chip-outs.
public sealed partial class Define
{
    public static float FAILED_SHOT_LIMIT_DIST = 1.5f;
    public static float FAILED_SHOT_PROB = 20f;
    /// <summary>
    /// The three zones are nested circles about the rim and include their edge. At 3.2 a place is
    /// outside this one but inside JUMPSHOTSIDE, and at 0.4 it is inside all three.
    /// </summary>
    public static float SHOOT_NEAR = 3f;
    public static float JUMPSHOTSIDE = 3.5f;
    public static float SHOOT_BOTTOM = 0.4f;
    public static float SIDE_BLOCK_PERCENT = 30f;
    public static float SHOT_BLOCK_FORWARD_SCALE_X = 6f;
    public static float SHOT_BLOCK_DEFAULT_SCALE_X = 2f;
    public static float SHOT_BLOCK_REMOTE_SCALE = 10f;
    public static float SHOT_BLOCK_SCALE_Z = 1.1f;
    public static float SHOT_BLOCK_JUST_JUMP_DISTANCE = 2.5f;
    public static float SHOT_BLOCK_ANIM_RANGE = 3f;
    public static float SHOT_BLOCK_ANIM_PERCENT = 0.9f;
    public static float SHOT_BLOCK_ANIM_ANGLE = 70f;
    public static float SHOT_BLOCK_DUNK_GOOD_PERCENT = 90f;
    public static float VIMOR_POWER_BLOCK_X = 10f;
    public static float VIMOR_POWER_BLOCK_Y = 10f;
    public static float VIMOR_POWER_BLOCK_Z = 10f;
    public static float VIMOR_POWER_BLOCK_JUMP_DEST_OFFSET = 0.75f;
    /// <summary>
    /// The limits differ by axis, 10, 2 and 1.6, though the block's own size above is 10 on each,
    /// so the axes must not be mixed up.
    /// </summary>
    public static float VIMOR_POWER_BLOCK_JUMP_SCALE_LIMIT_X = 10f;
    public static float VIMOR_POWER_BLOCK_JUMP_SCALE_LIMIT_Y = 2f;
    public static float VIMOR_POWER_BLOCK_JUMP_SCALE_LIMIT_Z = 1.6f;
    public static float SHOOT_MAX_DIFF = 0.25f;
    public static float LAYUP_MAX_DIFF = 0.18f;
    public static float NEAR_SHOOT_MAX_DIFF = 0.3f;
    public static float CHIPOUT_COOL_TIME = 0f;
    public static float CHIPOUT_X_SCALE_VALUE = 10f;
    public static float CHIPOUT_Z_SCALE_VALUE = 3f;
    public static float VimorChipoutMinHeight = 1.5f;
    /// <summary>
    /// An added amount is neutral at 0 and a factor, like the next field, at 1, so 0.3 and 1.05 are
    /// both small increases.
    /// </summary>
    public static float VimorChipoutAdditiveRange = 0.3f;
    public static float VimorChipoutMultiplicativeRange = 1.05f;
    public static int VimorChipoutDefaultTargetIndex = 2;
    public static float VimorChipoutAnimScale = 1.5f;
    public static float VIMOR_CHIP_OUT_DEFAULT_Y = 6f;
    public static float SHOOT_PERCENT_MIN = 5f;
    /// <summary>
    /// Worked out once, when the class is initialized: 5 * 0.01 = 0.05. A later assignment to
    /// SHOOT_PERCENT_MIN doesn't reach it. It must stay below that field, since static initializers
    /// run in textual order and it would otherwise read 0.
    /// </summary>
    public static float SHOOT_PERCENT_RATIO_MIN = SHOOT_PERCENT_MIN * 0.01f;
    public static float SHOOT_RESTRICTED_DIST_TORIM = 8.5f;
    /// <summary>
    /// The sign is part of the value: adding it to a time takes 0.2 off.
    /// </summary>
    public static float SHOOT_PROB_TIME = -0.2f;
}
