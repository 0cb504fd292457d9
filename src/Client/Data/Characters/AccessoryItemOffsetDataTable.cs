using Tables;

/// <summary>How accessories are moved to fit each character.</summary>
[Table("assets/zanragame/res/tables/accessoryitemoffsetdata.csv")]
public static partial class AccessoryItemOffsetDataTable
{
    public sealed class Row
    {
        public int id;
        [RowOf(typeof(CharSetTable))] public int characterID; // 0 for everybody without a row

        // Metres and degrees from the bone.
        public float offsetPositionX;
        public float offsetPositionY;
        public float offsetPositionZ;
        public float offsetRotationX;
        public float offsetRotationY;
        public float offsetRotationZ;
        public float offsetScale;
    }
}
