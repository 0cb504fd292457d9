using Tables;

/// <summary>Height and special-move gauge of each character, whatever the skin.</summary>
[Table("assets/zanragame/res/tables/charset.csv")]
public static partial class CharSetTable
{
    public sealed class Row
    {
        [Key] public int charID;
        public string name = "";
        public float height; // centimetres

        // The special-move gauge: when it is full, and the factor on everything that fills it.
        public float maxVimorGauge;
        public float vimorRecoverDefault;
    }
}
