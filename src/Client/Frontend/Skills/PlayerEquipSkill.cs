/// <summary>The level and the skills of a character in another account's team.</summary>
public sealed class PlayerEquipSkill
{
    public int playerid;
    public int uid;
    public int level = 1;
    public List<uint> equipSkills = [];
    public List<uint> equipFancySkills = [];
}
