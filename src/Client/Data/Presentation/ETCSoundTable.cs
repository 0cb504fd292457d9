using Tables;

/// <summary>Sounds outside the play, such as those of galleries and loading screens.</summary>
[Table("assets/zanragame/res/tables/etcsound.csv")]
public static partial class ETCSoundTable
{
    public sealed class Row
    {
        [Key] public int id;
        public string gameSound = ""; // what plays it
        public string clipName = "";
        public string comment = ""; // for the eye only
    }
}
