using Tables;

/// <summary>Which recorded flights fit a pass, by its kind and its distance.</summary>
[Table("assets/zanragame/res/tables/passselect.csv")]
public static partial class PassSelectTable
{
    public sealed class Row
    {
        public float rangeMin;
        public float rangeMax;
        public string name = "";
        public string type = "";
    }
}
