using Tables;

/// <summary>The measures of the court. Only the first row counts.</summary>
[Table("assets/zanragame/res/tables/stage.csv")]
public static partial class StageTable
{
    public sealed class Row
    {
        public float rim; // read by nothing
        public float near; // metres
        public float three; // the radius of the three-point line

        // Where players may go.
        public float sizex;
        public float sizey;
        public float centerz;
    }
}
