/// <summary>What the training needs to know of the account's skills. Most of it only the scripts know.</summary>
public static class UserSkillDataInterface
{
    public static Action? Callback;
    public static bool IsStop;

    /// <summary>The skills and then the styles that an owned character has equipped.</summary>
    public static List<SkillData> GetEquipedSkills(int charID)
        => UsersDataManager.instance.GetPlayerById(charID) is not { } character ? [] :
    [
        .. character.equipSkills.Concat(character.equipFancySkills)
            .Select(id => Ask("GetPlayerSkillDataById", id))
            .OfType<LuaTable>()
            .Select(skill => ScriptValue.To<int>(skill["group"]))
            .Select(group => new SkillData(group)
            {
                icon = group,
                name_ch = Localization.Localize($"SKILLNAME{group}"),
                desc = Localization.Localize($"SKILLDESC{group}"),
            }),
    ];

    /// <summary>The skills that suit a character.</summary>
    public static List<SkillData> GetPlayerSkills(int charID) =>
    [
        .. (Ask("PlayerSuitableSkillTable", charID)?.Values ?? []).OfType<LuaTable>().Select(skill => new SkillData
        {
            id = ScriptValue.To<int>(skill["icon"]),
            icon = ScriptValue.To<int>(skill["icon"]),
            name_ch = ScriptValue.To<string>(skill["name"]),
        }),
    ];

    /// <summary>The skill that must be learned before another; -1 when the scripts don't know that one.</summary>
    public static int GetPrereqSkillID(uint skillID, uint quality)
        => Ask("GetPlayerSkillDataByGroupIDAndQuality", skillID, quality) is { } skill
            ? ScriptValue.To<int>(skill["preSkillId"])
            : -1;

    /// <summary>Each skill once, however often it was raised.</summary>
    public static List<SkillData> GetLearnedSkills(int charID)
        => UsersDataManager.instance.LearnedSkillDic.GetValueOrDefault(charID) is { } learned
            ? [.. learned.skillLearnedList.Concat(learned.fancySkillLearnedList)
                .Select(id => SkillStep.Of(id).Skill).Distinct()
                .Select(SkillDataManager.instance.GetSkillData)
                .OfType<SkillData>()]
            : [];

    public static List<CharacterData> GetAllPlayers() => [.. UsersDataManager.instance.playerList];

    /// <summary>A special move, or none.</summary>
    public static VimorSkillData? GetPlayerVimorSkillData(int id)
    {
        if (Ask("GetVimorSkillDataById", id) is not { } move)
        {
            return null;
        }

        int group = ScriptValue.To<int>(move["group"]);
        return new() { id = group, icon = $"{group}", des = Localization.Localize($"SKILLDESC{group}") };
    }

    private static LuaTable? Ask(string function, params object[] arguments)
        => LuaScriptMgr.Instance?.CallLuaFunction($"SkillHandleCtrl.{function}", arguments)
            ?.FirstOrDefault() as LuaTable;
}
