using Tables;

/// <summary>Effects that take another's place during some actions.</summary>
[Table("assets/zanragame/res/tables/fxalias.csv")]
public static partial class FXAliasTable
{
    public sealed class Row
    {
        public string fXName = "";
        public int aliasBehaviour;
        public string fxAliasName = "";
    }
}
