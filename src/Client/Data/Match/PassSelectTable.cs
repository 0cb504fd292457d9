using Tables;
using Zanra;

/// <summary>Which recorded flights fit a pass, by its kind and its distance.</summary>
[Table("assets/zanragame/res/tables/passselect.csv")]
public static partial class PassSelectTable
{
    public sealed class Row
    {
        // Metres.
        public float rangeMin;
        public float rangeMax;

        [Flight] public string name = "";
        [MemberOf<BallBehaviour.Type>] public string type = "";
    }

    /// <summary>The first flight that fits, or none.</summary>
    public static Row? Find_range(float find, BallBehaviour.Type type)
    {
        StaticLoad();
        return rowList.Find(
            row => row.rangeMin <= find && find <= row.rangeMax && row.type.Convert<BallBehaviour.Type>() == type);
    }

    /// <summary>
    /// Every flight that fits, in a list of the caller's own. Ranges that touch share no distance here.
    /// </summary>
    public static List<Row> FindAll_range(float find, BallBehaviour.Type type)
    {
        StaticLoad();
        return rowList.FindAll(
            row => row.rangeMin < find && find <= row.rangeMax && row.type.Convert<BallBehaviour.Type>() == type);
    }
}
