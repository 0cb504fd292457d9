using Tables;

/// <summary>From which numbers on the leader of a statistic is announced. Only the first row counts.</summary>
[Table("assets/zanragame/res/tables/leadingplayer.csv")]
public static partial class LeadingPlayerTable
{
    public sealed class Row
    {
        // The first announcement, and how much more for each later one.
        public int scoreAchieve;
        public int scoreCount;
        public int stealAchieve;
        public int stealCount;
        public int blockAchieve;
        public int blockCount;
        public int reboundAchieve;
        public int reboundCount;
        public int assistAchieve;
        public int assistCount;

        // Read by nothing.
        public int looseballAchieve;
        public int looseballCount;

        /// <summary>A column by its name, because the names of the statistics begin the names of the columns.</summary>
        public int this[string column] => (int)typeof(Row).GetField(column)!.GetValue(this)!;
    }
}
