using Tables;
using Zanra;

/// <summary>Effects that take another's place during some actions.</summary>
[Table("assets/zanragame/res/tables/fxalias.csv")]
public static partial class FXAliasTable
{
    public sealed class Row
    {
        // While the character does this, the second effect is played in place of the first.
        [RowOf(typeof(FXTable))] public string fXName = "";
        [MemberOf<CharacterBehaviour.ID>] public int aliasBehaviour;
        [RowOf(typeof(FXTable))] public string fxAliasName = "";
    }
}
