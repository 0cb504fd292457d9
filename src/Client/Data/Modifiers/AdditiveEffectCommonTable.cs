using Tables;

/// <summary>Groups of up to four modifiers. Mentors, skills, cards and buffs grant them by the group's number.</summary>
[Table("assets/zanragame/res/tables/additiveeffectcommon.csv")]
public static partial class AdditiveEffectCommonTable
{
    public sealed class Row
    {
        public int effect_id;
        public int effect_1;
        public float e_value_1;
        public int e_procent_1;
        public float e_duration_1;
        public int effect_2;
        public float e_value_2;
        public int e_procent_2;
        public float e_duration_2;
        public int effect_3;
        public float e_value_3;
        public int e_procent_3;
        public float e_duration_3;
        public int effect_4;
        public float e_value_4;
        public int e_procent_4;
        public float e_duration_4;
    }
}
