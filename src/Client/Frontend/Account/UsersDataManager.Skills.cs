using Newtonsoft.Json.Linq;

/// <content>What the characters have learned, and what of it lies in their slots.</content>
public sealed partial class UsersDataManager
{
    /// <summary>How far one of the characters has learned a skill, by its plain number; 0 for not at all.</summary>
    public int LevelOf(int character, int skill) => LearnedSkillDic.GetValueOrDefault(character) is { } learned
        ? SkillStep.LevelAmong(learned.skillLearnedList.Concat(learned.fancySkillLearnedList), skill)
        : 0;

    /// <summary>Takes over all that the back end says of one character's skills, and what they have cost.</summary>
    public void ReadSkills(string reply)
    {
        JToken detail = Reply.Detail(reply);
        int id = detail.Int("id");
        ParseSkillSlots(detail.Field("skill_slots"), myPlayerSkillSlotsList);
        ParseSkillSlots(detail.Field("fancy_slots"), myPlayerFancySkillSlotsList);
        LearnedSkillDic[id] = new()
        {
            playerID = id,
            skillLearnedList = ReadLearned(detail.Items("skill_list")),
            fancySkillLearnedList = ReadLearned(detail.Items("fancy_list")),
        };
        if (GetPlayerById(id) is { } character)
        {
            character.equipSkills = ReadEquipped(detail.StrictField("skill_slots"));
            character.equipFancySkills = ReadEquipped(detail.StrictField("fancy_slots"));
            ParseSkillSlots(detail.Field("skill_slots"), character.skillSlotsList);
            ParseSkillSlots(detail.Field("fancy_slots"), character.skillFancySlotsList);
        }

        ReadPurses(detail);
    }
}
