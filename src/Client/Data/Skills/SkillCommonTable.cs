using Tables;

/// <summary>What every action is to the player: its shown name, how its levels raise it, which other skills it belongs to.</summary>
[Table("assets/zanragame/res/tables/skillcommon.csv")]
public static partial class SkillCommonTable
{
    public sealed class Row
    {
        public int skill_id;
        public string skillName = "";
        public string name_string_key = "";
        public int skill_invoke_condition;
        public int skill_name_display_type;
        public int skill_type;
        public int ball_behaviour;
        public int effect_group_id_01;
        public int effect_group_id_02;
        public int effect_group_id_03;
        public int effect_group_id_04;
        public int effect_group_id_05;
        public bool useCancelCount;
        public bool ignore_actionfail;
        public bool useSkillNameEvent;
        public int blocked_feedback;
        public float mark_applyrate_bylevel1;
        public float mark_applyrate_bylevel2;
        public float mark_applyrate_bylevel3;
        public float mark_applyrate_bylevel4;
        public float mark_applyrate_bylevel5;
        public bool defaultSkill;
        public string relatedCharBehavID = "";
        public string relatedCharBehavLvl = "";
        public bool isDerived;
    }
}
