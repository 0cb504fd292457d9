/*
 * Gathers general switches and limits as writable static fields with no logic of their own, so a
 * changed value holds for the whole process until it is set again.
 */
namespace Zanra;

// Switches, country, network and general limits.
public sealed partial class Define
{
    public static CountryCodeEnum m_CountryCode = CountryCodeEnum.CHN;
    public static int TRAINING_FAST_COOLDOWNID = 999;
    public static bool m_bShowGuildNameInNameTag = false;
    public static bool m_bApplyUserControlChange = false;
    public static bool m_bIngameOptimization = true;
    public static float RETURN_TO_GAME_TIME_SCOPE = 5f;
    public static int BAD_NET_JUDGEMENT_PING = 250;
    public static int BAD_NET_JUDGEMENT_PING_COUNT = 1;
    public static bool IN_TYPE_DEBUG = true;
    public static bool OUT_TYPE_DEBUG = false;
    public static bool ENABLE_NEW_PERCENT_LOG = true;
    public static bool ENABLE_NEW_PERCENT_AI_LOG = false;
    public static int MAX_FRAME = 60;
    public static int SKILL_LEVEL = 5;
    public static float ANIMATION_OVER_TIME_OFFSET = 0.5f;
    /// <summary>
    /// Full scale for chances written from 0 to 100. The RATIO_MIN fields of this class run from 0
    /// to 1 instead, where 5 percent is 0.05.
    /// </summary>
    public static float MAX_PERCENT = 100f;
    public static uint EDITOR_VIMOR_STYLE_GRADE = 3;
    public static uint EDITOR_VIMOR_STYLE_STAR = 3;
    /// <summary>
    /// Being a field and not a constant, this is tested at run time, and the code on both sides of
    /// a test is compiled.
    /// </summary>
    public static bool T2_BUILD = false;
    public static bool USE_SET_SCREEN_RESOLUTION = true;
}
