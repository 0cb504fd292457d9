using Sideline;

namespace Zanra;

/// <summary>The styles that a player of the coming match has.</summary>
public sealed partial class UISkillView : Component
{
    public Template toggle = null!;

    private UISkillToggle[] skillToggles = [];

    /// <summary>Makes a switch for each style.</summary>
    public void Initialize(int index)
    {
        skillToggles =
        [
            .. SkillVimorStyleTable.GetRowList().DistinctBy(style => style.id).Select(style =>
            {
                UISkillToggle made = toggle.Copy(Object).Get<UISkillToggle>()!;
                made.id = (uint)style.id;
                made.label.Text = Localization.Localize(style.skill_name_key);
                return made;
            }),
        ];
        SetToggleListener(index);
    }

    /// <summary>Shows what a player has.</summary>
    public void SetToggleListener(int index)
    {
        foreach (UISkillToggle each in skillToggles)
        {
            each.index = index;
            each.UpdateUI();
        }
    }
}
