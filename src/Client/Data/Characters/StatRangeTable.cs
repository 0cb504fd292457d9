/*
 * Declares the columns of a table whose rows are found by a text key, each row holding a pair of
 * bounds for the fourteen statistics that StatSetTable names.
 */
using Tables;

/// <summary>The lowest and the highest value of each statistic.</summary>
[Table("assets/zanragame/res/tables/statrange.csv")]
public static partial class StatRangeTable
{
    /// <summary>
    /// The order of the fields is the order of the cells, since no field names its own cell; moving
    /// or inserting one shifts those after it.
    /// </summary>
    public sealed class Row
    {
        [Key] public string id = "";
        /// <summary>
        /// Each minimum stands just before its maximum: with id in cell 0, this pair takes cells 1
        /// and 2.
        /// </summary>
        public float mindunknlayup;
        public float maxdunknlayup;
        public float minnear;
        public float maxnear;
        public float minmiddle;
        public float maxmiddle;
        public float minthreepoint;
        public float maxthreepoint;
        public float minsteal;
        public float maxsteal;
        public float minblock;
        public float maxblock;
        public float minrebound;
        public float maxrebound;
        public float minpower;
        public float maxpower;
        public float mindribble;
        public float maxdribble;
        public float minpass;
        public float maxpass;
        public float minjump;
        public float maxjump;
        public float minrun;
        public float maxrun;
        public float minvimorgauge;
        public float maxvimorgauge;
        /// <summary>
        /// The last pair, in cells 27 and 28.
        /// </summary>
        public float minvimorrecovery;
        public float maxvimorrecovery;
    }
}
