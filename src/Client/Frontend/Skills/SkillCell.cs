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
        && skill.id == screen.Chosen;

    private Ko_GamePlayerSkill? Screen => objects is [Ko_GamePlayerSkill screen] ? screen : null;

    /// <summary>It was clicked.</summary>
    public void Pick() => Screen?.ReadAbout(Item);

    protected override void Show(StudySkillData skill)
    {
        SkillText.ShowIcon(skill.id, Icon);
        Title.Text = SkillText.NameOf(skill.id);
        CharacterData? hero = Ko_GamePlayerSkill.Hero;
        bool isLearned = Ko_GamePlayerSkill.HasLearned(skill.id);
        Worn.Active = Ko_GamePlayerSkill.IsWorn(skill.id);
        Lock.Active = !isLearned && hero?.level < skill.needPlayerLevel;
        Line.Text = Worn.Active ? Localization.Localize("SKILLS_WORN")
            : isLearned ? Localization.Localize("SKILLS_LEARNED")
            : Lock.Active ? string.Format(Localization.Localize("SKILLS_FROM"), skill.needPlayerLevel)
            : $"{skill.needCoin:N0} [:coin]";
    }
}
