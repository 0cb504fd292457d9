/*
 * Shows one skill with its icon, its name and a line on how far it is learned, and passes a click
 * on to the window that lists it.
 */
using Sideline;

/// <summary>A skill that can be looked at.</summary>
public sealed class SkillReviewCell : ScrollableCell<StudySkillData>
{
    public DrawingView Icon = null!;
    public Label Title = null!;
    public Label Line = null!;

    private SkillReviewUIWin? Window => objects is [SkillReviewUIWin window] ? window : null;

    /// <summary>It was clicked.</summary>
    public void Preview() => Window?.Preview(Item);

    protected override void Show(StudySkillData skill)
    {
        int id = SkillStep.Of(skill.id).Skill;
        SkillText.ShowIcon(id, Icon);
        Title.Text = SkillText.NameOf(id);
        // A skill at level 0, or a cell without its window, falls through to the level that the
        // player needs.
        Line.Text = skill.isVimorSkill ? Localization.Localize("SKILLS_SPECIAL")
            : Window?.LevelOf(id) is > 0 and int level ? SkillText.ProgressOf(id, level)
            : string.Format(Localization.Localize("SKILLS_FROM"), skill.needPlayerLevel);
    }
}
