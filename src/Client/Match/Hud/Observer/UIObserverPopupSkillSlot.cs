using Sideline;

namespace Zanra;

/// <summary>One skill of a player, with its level.</summary>
public sealed partial class UIObserverPopupSkillSlot : Component
{
    /// <summary>The mark of each level.</summary>
    public SkillSlotStruct[] skillSlots = [];

    /// <summary>The mark of a style, which has no level.</summary>
    public SceneObject vimorStyle = null!;

    public DrawingView skillIconImage = null!;
    public string titleFormat = "SKILLNAME{0}";
    public string contentFormat = "SKILLDESC{0}";

    public uint skillID { get; private set; }

    public UiToolTip? toolTip => popUpSkill?.toolTip;

    private UIObserverPopupSkill? popUpSkill => Object.GetInParents<UIObserverPopupSkill>();

    /// <summary>Shows a skill; without a level, a style.</summary>
    public void Initialize(Drawing sprite, uint id, uint level = 0)
    {
        (skillID, skillIconImage.Drawing) = (id, sprite);
        foreach (SkillSlotStruct mark in skillSlots)
        {
            mark.gameObject.Active = mark.level == level;
        }

        vimorStyle.Active = level == 0;
    }

    public void ShowToolTip()
    {
        if (skillID != 0 && Get<Place>() is { } rectTransform)
        {
            Canvas.Of(Object)?.LayOut();

            // As a child of the slot, the slots after it would be painted over it.
            toolTip?.ShowToolTip2(
                SkillWords.NameOf((int)skillID, titleFormat),
                SkillWords.DescriptionOf((int)skillID, contentFormat),
                Object,
                rectTransform.Box.Centre);
        }
    }

    [TemplateRecord]
    public sealed class SkillSlotStruct
    {
        public uint level;
        public SceneObject gameObject = null!;
    }
}
