/// <summary>What a character has learned.</summary>
public sealed class LearnedSkillData
{
    public int playerID;
    public List<int> skillLearnedList = [];
    public List<int> fancySkillLearnedList = [];
}
