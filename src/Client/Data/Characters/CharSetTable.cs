using Tables;

/// <summary>Height and special-move gauge of each character, whatever the skin.</summary>
[Table("assets/zanragame/res/tables/charset.csv")]
public static partial class CharSetTable
{
    public sealed class Row
    {
        public int charID;
        public string name = "";
        public float height;
        public float maxVimorGauge;
        public float vimorRecoverDefault;
    }
}
