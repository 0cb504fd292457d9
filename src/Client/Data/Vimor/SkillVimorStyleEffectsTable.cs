using System.Runtime.CompilerServices;
using Tables;
using Zanra;

/// <summary>What a style is worth at each grade and star.</summary>
[Table("assets/zanragame/res/tables/skillvimorstyleeffects.csv")]
public static partial class SkillVimorStyleEffectsTable
{
    public sealed class Row
    {
        public int skill_id; // with grade and star: which level of which style
        public int grade;
        public int star;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int passive_additive_effect_id; // always on

        // Added to the chance of its shots, to their resistance against blocks and to what marking leaves, as
        // fractions.
        public float shoot_prob;
        public float shoot_block_resist;
        public float shoot_mark_applyrate;

        public float vimor_gain; // read by nothing
    }

    private static readonly ConditionalWeakTable<VimorStyle, Row?> FindRow_Cache = [];

    /// <summary>
    /// What an equipped style is worth, or none. Remembered for this very record, even when the table is read again.
    /// </summary>
    public static Row? FindRow(VimorStyle record)
    {
        StaticLoad();
        return Lookup.Of(record, FindRow_Cache, rowList,
            row => row.skill_id == record.index && row.grade == record.grade && row.star == record.star);
    }
}
