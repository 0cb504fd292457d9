using System.Runtime.CompilerServices;
using Tables;
using Zanra;

/// <summary>What the cards do that a character brings into a match.</summary>
[Table("assets/zanragame/res/tables/cardeffects.csv")]
public static partial class CardEffectsTable
{
    public sealed class Row
    {
        [TextKey(Zanra.UICardEffect.LOCALIZED_TEXT_FORMAT)] public int id;
        [Cell(2)] public bool isMain;
        public int level;
        [RowOf(typeof(AdditiveEffectCommonTable))] public int additiveEffectId;

        // What switches it on.
        public int conditionType1;
        public float conditionValue1;

        public int maxStackCount; // 0 for no limit

        // How it is announced: 0 not, 1 when it counts, 2 when it begins, 3 with its action, 4 as a state.
        public int noticeType;
    }

    private static readonly ConditionalWeakTable<CardEffect, Row?> FindRow_Cache = [];

    /// <summary>The row of a card that a character brings along, or none. Remembered for this very record.</summary>
    public static Row? FindRow(CardEffect record)
    {
        StaticLoad();
        return Lookup.Of(record, FindRow_Cache, rowList,
            row => row.id == record.id && row.level == record.level && row.isMain == record.is_main);
    }

    static partial void OnReloaded() => FindRow_Cache.Clear();
}
