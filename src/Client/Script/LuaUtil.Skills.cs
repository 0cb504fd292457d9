/// <content>What the scripts know of a skill by its number.</content>
public static partial class LuaUtil
{
    /// <summary>The action or passive that a skill gives; 0 without scripts.</summary>
    public static uint SkillGroupById(uint id) => AskOfSkill("GetPlayerSkillGroupById", id) ?? 0;

    /// <summary>How well a skill is mastered; 1 without scripts.</summary>
    public static uint SkillLevelById(uint id) => AskOfSkill("GetPlayerSkillQualityById", id) ?? 1;

    /// <summary>1 for an ordinary skill, 2 for a style; 1 without scripts.</summary>
    public static uint SkillTypeById(uint id) => AskOfSkill("GetPlayerSkillTypeById", id) ?? 1;

    private static uint? AskOfSkill(string function, uint id)
        => LuaScriptMgr.Instance?.CallLuaFunction($"SkillHandleCtrl.{function}", id) is [{ } answer, ..] ? ScriptValue.To<uint>(answer) : null;
}
