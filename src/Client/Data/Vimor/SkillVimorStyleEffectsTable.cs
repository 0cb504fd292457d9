using Tables;

/// <summary>What a style is worth at each grade and star.</summary>
[Table("assets/zanragame/res/tables/skillvimorstyleeffects.csv")]
public static partial class SkillVimorStyleEffectsTable
{
    public sealed class Row
    {
        public int skill_id;
        public int grade;
        public int star;
        public int passive_additive_effect_id;
        public float shoot_prob;
        public float shoot_block_resist;
        public float shoot_mark_applyrate;
        public float vimor_gain;
    }
}
