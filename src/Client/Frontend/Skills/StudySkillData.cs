/// <summary>What it takes to learn a skill.</summary>
public sealed record StudySkillData
{
    public int id;
    public int needPlayerLevel;
    public int needCoin;
    public int needCash;
    public int needGameCoin;
    public int needSkillPoint;

    /// <summary>Whether it is a special move.</summary>
    public bool isVimorSkill;
}
