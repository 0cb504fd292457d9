using Tables;

/// <summary>Styles: ways to perform a special move that a player owns and equips.</summary>
[Table("assets/zanragame/res/tables/skillvimorstyle.csv")]
public static partial class SkillVimorStyleTable
{
    public sealed class Row
    {
        public int id;
        public string behaviour = "";
        public string category = "";
        public string animation = "";
        public string skill_name_key = "";
        public int skill_invoke_condition;
        public int connect_skill;
        public string dev_type = "";
        public float block_resist;
        public string dev_name_1 = "";
        public string dev_dec = "";
        public bool categorize;
    }

    /// <summary>The rows of a category among some styles, in a list of the caller's own.</summary>
    public static List<Row> FindAll_equipped(string category, List<uint> equipped)
    {
        StaticLoad();
        return rowList.FindAll(row => row.category == category && row.id >= 0 && equipped.Contains((uint)row.id));
    }
}
