using Tables;

/// <summary>The models of accessories and the bones that they hang on.</summary>
[Table("assets/zanragame/res/tables/accessoryitemmodeldata.csv")]
public static partial class AccessoryItemModelDataTable
{
    public sealed class Row
    {
        [Key] public int id;
        [Asset("{0}")] public string prefabname = "";
        public string bonename = "";
    }
}
