using Tables;

/// <summary>Sounds outside the play, such as those of galleries and loading screens.</summary>
[Table("assets/zanragame/res/tables/etcsound.csv")]
public static partial class ETCSoundTable
{
    public sealed class Row
    {
        public int id;
        public string gameSound = "";
        public string clipName = "";
        public string comment = "";
    }
}
