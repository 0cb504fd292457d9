using Tables;

/// <summary>Names of properties of a character's state.</summary>
[Table("assets/zanragame/res/tables/characterstatereset.csv")]
public static partial class CharacterStateResetTable
{
    public sealed class Row
    {
        public string propertyName = ""; // read by nothing
    }
}
