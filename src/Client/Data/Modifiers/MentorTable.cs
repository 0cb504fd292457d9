using Tables;

/// <summary>Mentors: figures beside a character who help while their conditions hold.</summary>
[Table("assets/zanragame/res/tables/mentor.csv")]
public static partial class MentorTable
{
    public sealed class Row
    {
        public int rune_id;
        public string name_string = "";
        public string desc_string = "";
        public int type;
        public int level;
        public int open_slot;
        public int category;
        public int condition_1;
        public int c_value_1;
        public int condition_2;
        public int c_value_2;
        public int condition_3;
        public int c_value_3;
        public int effect_group_id;
        public string img_path = "";
        public bool isDefault;
    }
}
