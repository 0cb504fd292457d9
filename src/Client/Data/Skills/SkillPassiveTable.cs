using Tables;

/// <summary>Skills that are no action but a lasting property of the character.</summary>
[Table("assets/zanragame/res/tables/skillpassive.csv")]
public static partial class SkillPassiveTable
{
    public sealed class Row
    {
        public int id;
        public string type = "";
        public float duration;
        public float param1;
        public float param2;
        public float param3;
    }
}
