/// <summary>A skill as a plain record, for the scripts.</summary>
public sealed class Ko_GamePlayerSkillData
{
    public int skillid;
    public string skillname = "";
    public int skillIcon;
    public int skillDesc;
    public int skillgoldPrice;
    public int skillCashPrice;
    public int skillLevel;
    public int isGet;
    public int isSetting;
    public int skillType;
}
