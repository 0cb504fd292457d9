/// <summary>A special move.</summary>
public sealed class VimorSkillData
{
    /// <summary>
    /// Holds the group number, from which the picture name and description key are also built.
    /// </summary>
    public int id;
    public string name = "";
    public string des = "";
    public string icon = "";
    public int skillType;
    public int isOpen;
    public int postype;
}
