using Tables;

/// <summary>The measures of the court. Only the first row counts.</summary>
[Table("assets/zanragame/res/tables/stage.csv")]
public static partial class StageTable
{
    public sealed class Row
    {
        public float rim;
        public float near;
        public float three;
        public float sizex;
        public float sizey;
        public float centerz;
    }
}
