using Sideline;

/// <summary>A skill that can be looked at.</summary>
public sealed class SkillReviewCell : ScrollableCell<StudySkillData>
{
    public DrawingView Icon = null!;
    public Label Title = null!;
    public Label Line = null!;

    /// <summary>It was clicked.</summary>
    public void Preview() => (objects is [SkillReviewUIWin window] ? window : null)?.Preview(Item);

    protected override void Show(StudySkillData skill)
    {
        SkillText.ShowIcon(skill.id, Icon);
        Title.Text = SkillText.NameOf(skill.id);
        Line.Text = skill.isVimorSkill
            ? Localization.Localize("SKILLS_SPECIAL")
            : string.Format(Localization.Localize("SKILLS_FROM"), skill.needPlayerLevel);
    }
}
