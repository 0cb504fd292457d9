using Tables;
using Zanra;

/// <summary>
/// What every action is to the player: its shown name, how its levels raise it, which other skills it belongs to.
/// </summary>
[Table("assets/zanragame/res/tables/skillcommon.csv")]
public static partial class SkillCommonTable
{
    /// <summary>When the name of a skill is shown.</summary>
    public enum ConditionType
    {
        None = 0,
        Invoke = 1,
        GoalInSuccess = 2,
        InteractionSuccess = 3,
    }

    /// <summary>For whom, or as what, the name of a skill is shown.</summary>
    public enum DisplayType
    {
        None = 0,
        All = 1,
        VimorStyle = 2,
        VimorSkill = 3,
    }

    public sealed class Row
    {
        [Key, MemberOf<CharacterBehaviour.ID>] public int skill_id;
        public string skillName = ""; // for the eye only
        [TextKey] public string name_string_key = "";
        [MemberOf<ConditionType>] public int skill_invoke_condition;
        [MemberOf<DisplayType>] public int skill_name_display_type;
        public int skill_type; // 3: offered as a related skill in training

        // With InteractionSuccess: what the ball must turn to; 0 for anything.
        [MemberOf<BallBehaviour.ID>] public int ball_behaviour;

        // What the skill adds to the character at each of its levels.
        [RowOf(typeof(AdditiveEffectCommonTable))] public int effect_group_id_01;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int effect_group_id_02;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int effect_group_id_03;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int effect_group_id_04;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int effect_group_id_05;

        public bool useCancelCount; // takes one from the fakes that may be made in a row
        public bool ignore_actionfail; // read by nothing
        public bool useSkillNameEvent; // the name waits for the clip's event "skillName"
        public int blocked_feedback; // 1: a block throws the shooter off balance

        // What remains of a marker's pressure at each level, as a fraction.
        public float mark_applyrate_bylevel1;
        public float mark_applyrate_bylevel2;
        public float mark_applyrate_bylevel3;
        public float mark_applyrate_bylevel4;
        public float mark_applyrate_bylevel5;

        public bool defaultSkill; // everybody has it

        // Other actions that come with it, and their levels in the same order.
        [List, MemberOf<CharacterBehaviour.ID>] public string relatedCharBehavID = "";
        [List] public string relatedCharBehavLvl = "";

        public bool isDerived; // follows from another skill
    }

    public static Row? GetSkillInfo(CharacterBehaviour.ID id) => Find_skill_id((int)id);

    /// <summary>When the skill's name is shown. The skill must be in the table.</summary>
    public static ConditionType GetConditionType(CharacterBehaviour.ID id)
        => (ConditionType)Known(id).skill_invoke_condition;

    /// <summary>How the skill's name is shown. The skill must be in the table.</summary>
    public static DisplayType GetDisplayType(CharacterBehaviour.ID id)
        => (DisplayType)Known(id).skill_name_display_type;

    public static bool IsConditionType(CharacterBehaviour.ID id, ConditionType type) => GetConditionType(id) == type;

    public static bool IsDisplayType(CharacterBehaviour.ID id, DisplayType type) => GetDisplayType(id) == type;

    /// <summary>How much of a marker's pressure reaches a shot with this action at this level.</summary>
    public static float GetMarkRate(CharacterBehaviour.ID id, int skill_level) => (GetSkillInfo(id), skill_level) switch
    {
        ({ } row, 1) => row.mark_applyrate_bylevel1,
        ({ } row, 2) => row.mark_applyrate_bylevel2,
        ({ } row, 3) => row.mark_applyrate_bylevel3,
        ({ } row, 4) => row.mark_applyrate_bylevel4,
        ({ } row, 5) => row.mark_applyrate_bylevel5,
        _ => 1,
    };

    private static Row Known(CharacterBehaviour.ID id)
        => GetSkillInfo(id) ?? throw new KeyNotFoundException($"{PATH} has no row for {id} ({(int)id}).");
}
