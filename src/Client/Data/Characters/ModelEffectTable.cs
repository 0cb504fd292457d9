using Tables;

/// <summary>Effects that a model wears from the beginning of a match.</summary>
[Table("assets/zanragame/res/tables/modeleffect.csv")]
public static partial class ModelEffectTable
{
    public sealed class Row
    {
        [RowOf(typeof(CharacterTable))] public int modexIndex;
        [RowOf(typeof(FXTable))] public string effectName = "";
    }
}
