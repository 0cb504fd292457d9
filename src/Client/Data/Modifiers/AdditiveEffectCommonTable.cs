using Tables;
using Zanra;

/// <summary>
/// Groups of up to four modifiers. Mentors, skills, cards and buffs grant them by the group's number.
/// </summary>
[Table("assets/zanragame/res/tables/additiveeffectcommon.csv")]
public static partial class AdditiveEffectCommonTable
{
    public sealed class Row
    {
        [Key] public int effect_id; // team trophies lie from 400000 on

        // Each of four modifiers: its kind, how much, its chance in percent (0 is always), its seconds (0 is lasting).
        [MemberOf<MentorBehaviour.ID>] public int effect_1;
        public float e_value_1;
        public int e_procent_1;
        public float e_duration_1;
        [MemberOf<MentorBehaviour.ID>] public int effect_2;
        public float e_value_2;
        public int e_procent_2;
        public float e_duration_2;
        [MemberOf<MentorBehaviour.ID>] public int effect_3;
        public float e_value_3;
        public int e_procent_3;
        public float e_duration_3;
        [MemberOf<MentorBehaviour.ID>] public int effect_4;
        public float e_value_4;
        public int e_procent_4;
        public float e_duration_4;
    }
}
