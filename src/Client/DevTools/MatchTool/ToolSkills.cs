/// <summary>
/// The skills that there are to try. A back end names them; where nobody has logged in they come out of the match's tables,
/// each under the number of what it gives.
/// </summary>
internal static class ToolSkills
{
    private static SkillDataManager Known => SkillDataManager.instance;

    public static void FillIn()
    {
        if (Known.skillList.Count > 0)
        {
            return;
        }

        Known.skillList =
        [
            .. SkillCommonTable.GetRowList().Where(row => !row.defaultSkill)
                .Select(row => Make(row.skill_id, row.name_string_key, SkillData.Ordinary)),
        ];
        Known.fancySkillList =
        [
            .. SkillVimorStyleTable.GetRowList().DistinctBy(row => row.id)
                .Select(row => Make(row.id, row.skill_name_key, SkillData.Style)),
            .. SkillPassiveTable.GetRowList().Select(row => Make(row.id, $"SKILLNAME{row.id}", SkillData.Style)),
        ];
    }

    /// <summary>What a character can learn, by the level that it takes.</summary>
    public static List<SkillData> For(int characterID)
    {
        IEnumerable<int> ids = Known.playerSkillList.Find(each => each.playerID == characterID) is { } offer
            ? offer.studySkillList.Concat(offer.fancyStudySkillList).OrderBy(each => each.needPlayerLevel)
                .Select(each => each.id)
            : UserSkillDataInterface.GetPlayerSkills(characterID).Select(each => each.id);
        return [.. ids.Select(Known.GetSkillData).OfType<SkillData>()];
    }

    /// <summary>The name that players know a skill by, if they know it.</summary>
    public static string NameOf(SkillData skill)
    {
        string key = $"SKILLNAME{SkillStep.Of(skill.id).Skill}";
        return Localization.Localize(key) == key ? skill.name : SkillText.NameOf(skill.id);
    }

    private static SkillData Make(int id, string nameKey, int type)
    {
        string name = Localization.Localize(nameKey);
        return new(id) { type = type, name_en = name, name_ch = name };
    }
}
