using Sideline;

/// <summary>Something that a character has learned, or still can.</summary>
public sealed class SkillCell : ScrollableCell<StudySkillData>
{
    public DrawingView Icon = null!;
    public Label Title = null!;
    public Label Line = null!;

    /// <summary>What is seen while it lies in one of his slots.</summary>
    public SceneObject Worn = null!;

    /// <summary>Covers what he is too young for.</summary>
    public SceneObject Lock = null!;

    public override bool IsSelected => Screen is { } screen && dataObject is StudySkillData skill
        && screen.IsChosen(skill);

    private Ko_GamePlayerSkill? Screen => objects is [Ko_GamePlayerSkill screen] ? screen : null;

    /// <summary>It was clicked.</summary>
    public void Pick() => Screen?.ReadAbout(Item);

    protected override void Show(StudySkillData skill)
    {
        int id = SkillStep.Of(skill.id).Skill;
        SkillText.ShowIcon(id, Icon);
        Title.Text = SkillText.NameOf(id);
        int level = Ko_GamePlayerSkill.LevelOf(id);
        Worn.Active = Ko_GamePlayerSkill.IsWorn(id);
        bool isTooYoung = Ko_GamePlayerSkill.Hero?.level < skill.needPlayerLevel;
        Lock.Active = level == 0 && isTooYoung;
        Line.Text = level > 0 ? SkillText.ProgressOf(id, level)
                + (isTooYoung || SkillStep.Of(skill.id).Level == level ? "" : $"   {skill.needCoin:N0} [:coin]")
            : Lock.Active ? string.Format(Localization.Localize("SKILLS_FROM"), skill.needPlayerLevel)
            : $"{skill.needCoin:N0} [:coin]";
    }
}
