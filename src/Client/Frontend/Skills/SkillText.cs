using Sideline;

/// <summary>How the lobby introduces a skill: picture, name, what to press for it, and what it is good for.</summary>
internal static class SkillText
{
    public static void Show(int id, DrawingView icon, Label name, Label operation, Label description)
    {
        ShowIcon(id, icon);
        name.Text = NameOf(id);
        string[] parts = Localization.Localize($"SKILLDESC{id}").Split('*');
        bool isWhole = parts.Length > 1;
        operation.Text = isWhole ? parts[0] : SkillDataManager.instance.GetSkillDataByID(id)?.desc ?? "";
        description.Text = isWhole ? parts[1] : "";
    }

    public static string NameOf(int id) => Localization.Localize($"SKILLNAME{id}");

    public static void ShowIcon(int id, DrawingView icon) => AssetBundleLoader.LoadSprite(
        "assets/zanralobby/res/unpackedimages/skillicon/"
            + $"skill_{SkillDataManager.instance.GetSkillDataByID(id)?.icon ?? id}.png",
        icon);
}
