using Tables;

/// <summary>Mentors: figures beside a character who help while their conditions hold.</summary>
[Table("assets/zanragame/res/tables/mentor.csv")]
public static partial class MentorTable
{
    public sealed class Row
    {
        [Key] public int rune_id;
        [TextKey] public string name_string = "";
        [TextKey] public string desc_string = "";

        // Read by nothing.
        public int type;
        public int level;
        public int open_slot;
        public int category;

        // All three must hold. 0 always; 1, 2 at least or at most so many seconds left; 3, 4 not in or in extra time;
        // 5, 6 ahead or behind by so many points; 7 a draw; 8, 9 not behind or not ahead; 10 no position taken twice.
        public int condition_1;
        public int c_value_1;
        public int condition_2;
        public int c_value_2;
        public int condition_3;
        public int c_value_3;

        [RowOf(typeof(AdditiveEffectCommonTable))] public int effect_group_id; // what the mentor gives meanwhile
        [Asset("{0}")] public string img_path = "";
        public bool isDefault; // everybody has it
    }
}
