using Tables;

/// <summary>What the cards do that a character brings into a match.</summary>
[Table("assets/zanragame/res/tables/cardeffects.csv")]
public static partial class CardEffectsTable
{
    public sealed class Row
    {
        public int id;
        [Cell(2)] public bool isMain;
        public int level;
        public int additiveEffectId;
        public int conditionType1;
        public float conditionValue1;
        public int maxStackCount;
        public int noticeType;
    }
}
