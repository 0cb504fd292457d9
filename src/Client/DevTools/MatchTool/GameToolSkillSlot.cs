using Sideline;

/// <summary>A skill that can be chosen for a test match, or that is.</summary>
public sealed class GameToolSkillSlot : ScrollableCell<SkillData>
{
    public Label skillName = null!;

    public override bool IsSelected => Zanra_GameTool.instance.EquipSkillList.ContainsKey(Item.id);

    public void OnPointerClick() => Zanra_GameTool.instance.OnClickSkillEquip(Item);

    protected override void Show(SkillData skill) => skillName.Text = Markup.Plain(ToolSkills.NameOf(skill));
}
