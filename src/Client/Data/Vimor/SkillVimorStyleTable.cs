using Tables;
using Zanra;

/// <summary>Styles: ways to perform a special move that a player owns and equips.</summary>
[Table("assets/zanragame/res/tables/skillvimorstyle.csv")]
public static partial class SkillVimorStyleTable
{
    public sealed class Row
    {
        public int id; // a style has a row for each of its clips
        [MemberOf<CharacterBehaviour.ID>] public string behaviour = ""; // the action that it runs as
        public string category = ""; // which of the action's clips it joins
        [Clip] public string animation = "";
        [TextKey] public string skill_name_key = "";
        public int skill_invoke_condition; // read by nothing
        [MemberOf<CharacterBehaviour.ID>] public int connect_skill; // the action that it changes

        // Read by nothing.
        public string dev_type = "";
        public float block_resist;
        public string dev_name_1 = "";
        public string dev_dec = "";

        public bool categorize; // false: its category takes turns with the others
    }

    /// <summary>The rows of a category among some styles, in a list of the caller's own.</summary>
    public static List<Row> FindAll_equipped(string category, List<uint> equipped)
    {
        StaticLoad();
        return rowList.FindAll(row => row.category == category && row.id >= 0 && equipped.Contains((uint)row.id));
    }
}
