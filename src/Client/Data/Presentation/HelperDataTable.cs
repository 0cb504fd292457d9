using Tables;

/// <summary>What the helper says in which situation.</summary>
[Table("assets/zanragame/res/tables/helperdata.csv")]
public static partial class HelperDataTable
{
    public sealed class Row
    {
        public int category;
        public int Condition;
        public string dialogue_key = "";
    }
}
