/*
 * Describes a card effect's row, in which additiveEffectId points to a row of
 * AdditiveEffectCommonTable and a condition has a type and a value.
 */
using Tables;

/// <summary>A second set of card effects.</summary>
[Table("assets/zanragame/res/tables/t2cardeffects.csv")]
public static partial class T2CardEffectsTable
{
    public sealed class Row
    {
        public int id;
        [Cell(2)] public bool isMain;
        public int level;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int additiveEffectId;
        public int conditionType1;
        public float conditionValue1;
    }
}
