using Sideline;

/// <summary>How the lobby introduces a skill: picture, name, what to press for it, and what it is good for.</summary>
internal static class SkillText
{
    public static void Show(int id, DrawingView icon, Label name, Label operation, Label description)
    {
        ShowIcon(id, icon);
        name.Text = NameOf(id);
        string[] parts = DescriptionOf(id).Split('*');
        bool isWhole = parts.Length > 1;
        operation.Text = isWhole ? parts[0] : SkillDataManager.instance.GetSkillDataByID(id)?.desc ?? "";
        description.Text = isWhole ? parts[1] : "";
    }

    /// <summary>The name, with the level from the second on.</summary>
    public static string NameOf(int id)
    {
        SkillStep step = SkillStep.Of(id);
        string name = Localization.Localize($"SKILLNAME{step.Skill}");
        return step.Level > 1 ? string.Format(Localization.Localize("SKILLS_NAME_LEVEL"), name, step.Level) : name;
    }

    /// <summary>How far a skill is learned, by its plain number.</summary>
    public static string ProgressOf(int skill, int level)
        => SkillDataManager.instance.HighestLevelOf(skill) is > 1 and int highest
            ? string.Format(Localization.Localize("SKILLS_PROGRESS"), level, highest)
            : Localization.Localize("SKILLS_LEARNED");

    /// <summary>What to press, a star, and what it is good for.</summary>
    public static string DescriptionOf(int id) => Localization.Localize($"SKILLDESC{SkillStep.Of(id).Skill}");

    public static void ShowIcon(int id, DrawingView icon) => AssetBundleLoader.LoadSprite(
        "assets/zanralobby/res/unpackedimages/skillicon/"
            + $"skill_{SkillDataManager.instance.GetSkillDataByID(id)?.icon ?? id}.png",
        icon);
}
