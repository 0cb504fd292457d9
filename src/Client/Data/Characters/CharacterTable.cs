using Tables;

/// <summary>The playable models: a row for every skin of every character.</summary>
[Table("assets/zanrashare/res/tables/character.csv")]
public static partial class CharacterTable
{
    public sealed class Row
    {
        public int id;
        public int characterid;
        public int skin_index;
        public string name = "";
        public string fbx = "";
        public string bodyShape = "";
        public string positionStr = "";
        public string statID = "";
        public float height;
        public int skinID;
        public int iconID;
        public int ifHasBall;
        public int hand;
        public string prefab = "";
        public string animator = "";
        public string standback_animator = "";
        public string skinName = "";
        public int titleType;
        public int qulity;
        public int getType;
        public string price_list = "";
        public int limit_seconds;
        public int isskin;
        public string attrs = "";
        public string default_attrs = "";
        public string attrs_price = "";
        public string effect = "";
        public string showup = "";
        public string skin_rank = "";
        public string audio = "";
        public string convert_frag2 = "";
        public string frag_num2 = "";
        public float InGameScale;
        public string papercut = "";
        public string specialshow = "";
        public string showup_time = "";
        public string showend_time = "";
        public string ingamevoice = "";
    }
}
