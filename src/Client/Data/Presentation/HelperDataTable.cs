using Tables;
using Zanra;

/// <summary>What the helper says in which situation.</summary>
[Table("assets/zanragame/res/tables/helperdata.csv")]
public static partial class HelperDataTable
{
    public sealed class Row
    {
        [MemberOf<UIPlayHelper.Category>] public int category;
        public int Condition; // 200 to 299 with a glad face, 300 to 399 with a sad one; for special moves the action
        [TextKey] public string dialogue_key = "";
    }
}
