using Tables;
using Zanra;

/// <summary>Skills that are no action but a lasting property of the character.</summary>
[Table("assets/zanragame/res/tables/skillpassive.csv")]
public static partial class SkillPassiveTable
{
    public sealed class Row
    {
        [Key] public int id; // from 20000 on
        [MemberOf<PassiveBehaviour.ID>(AnyCase = true)] public string type = "";
        public float duration; // read by nothing
        public float param1; // for Mark: what a marked shot loses, as a negative fraction
        public float param2; // read by nothing
        public float param3; // read by nothing
    }
}
