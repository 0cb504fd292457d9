/*
 * Sets the stack limits, starting values and scale factors for synergies, and the durations and
 * asset paths of effects that go with them. The limits are unsigned while the starting values are
 * signed, which matters wherever a count is compared or cast.
 */
namespace Zanra;

// Synergy, mentors and tenacity.
public sealed partial class Define
{
    public static float MENTOR_FX_DURING = 0.5f;
    public static int MENTOR_MAX = 3;
    /// <summary>
    /// A list that can be changed at run time, with the change seen by all who read it; the five
    /// entries are dunk behaviours.
    /// </summary>
    public static List<CharacterBehaviour.ID> TENACITY_EXCEPT_BEHAV =
    [
        CharacterBehaviour.ID.OverdribbleAndDunk,
        CharacterBehaviour.ID.VimorWizSpecialDunk,
        CharacterBehaviour.ID.VimorForceAlleyoopDunk,
        CharacterBehaviour.ID.VimorNewbieDunk,
        CharacterBehaviour.ID.VimorTabDunk,
    ];
    public static uint SYNERGY_PRACTICE_AIM_STACK_MAX = 5;
    public static uint SYNERGY_OVERCOME_STACK_MAX = 5;
    public static uint SYNERGY_OBSESS_STACK_MAX = 5;
    public static uint SYNERGY_SURPRISE_STACK_MAX = 20;
    public static int SYNERGY_STACK_DEFAULT_VALUE = 0;
    /// <summary>
    /// One below the ordinary starting value, so a count that begins here stands at 0 after one
    /// step, not at 1. It has to remain an int: compared with the uint maximum, -1 is widened to
    /// long and stays smaller, but an unchecked cast to uint would make it 4294967295.
    /// </summary>
    public static int SYNERGY_SURPRISE_STACK_DEFAULT_VALUE = -1;
    public static float SYNERGY_PRACTICE_AIM_LAY_UP_SCALE_FACTOR = 0.05f;
    public static float SYNERGY_PRACTICE_AIM_DUNK_SCALE_FACTOR = 0.05f;
    public static float SYNERGY_PRACTICE_MIDDLE_SHOOT_SCALE_FACTOR = 0.03f;
    public static float SYNERGY_PRACTICE_THREE_POINT_SHOOT_SCALE_FACTOR = 0.025f;
    public static float SYNERGY_GIFT_PROB_SCALE_FACTOR = 0.35f;
    public static float SYNERGY_GIFT_PASS_SCALE_FACTOR = 0.01f;
    public static float SYNERGY_GIFT_PROB_POW = 1.5f;
    public static bool SYNERGY_GIFT_TO_RECEIVER = false;
    public static int SYNERGY_GIFT_BUFF_INDEX = 10;
    /// <summary>
    /// A composite format string: string.Format puts its first argument in place of {0}, so 7 ends
    /// the path in synergyicon_7.png. Without the placeholder each synergy would get the same path.
    /// </summary>
    public static string SYNERGY_ICON_FORMAT = "Assets/ZanraLobby/Res/Images/Synergy/synergyicon_{0}.png";
    public static float MATERIAL_ROUTINE_DURATION = 0.5f;
    public static string DIVING_DUNK_TENACITY_MATERIAL =
        "Assets/ZanraGame/Effects/Texture/Mento_Active/fx_Tenacity_Flash.mat";
    /// <summary>
    /// The same path as DIVING_DUNK_TENACITY_MATERIAL, written out again, so moving the asset means
    /// changing both.
    /// </summary>
    public static string TENACITY_BLOCK_MATERIAL =
        "Assets/ZanraGame/Effects/Texture/Mento_Active/fx_Tenacity_Flash.mat";
}
