/// <summary>What a character can learn.</summary>
public sealed class PlayerSkillData
{
    public int playerID;
    public List<StudySkillData> studySkillList = [];
    public List<StudySkillData> fancyStudySkillList = [];
}
