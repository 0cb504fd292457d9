/*
 * Keeps one row of skills per player and owns the tooltip that the rows' slots share. The slots
 * find this window among their parents and show their texts through toolTip, so a tap explains
 * nothing until InitializeToolTip has run.
 */
using Sideline;

namespace Zanra;

/// <summary>Lists every player's skills, and explains the one that is tapped.</summary>
public sealed partial class UIObserverPopupSkill : UIObserverPopup
{
    public const string UI_TOOL_TIP_PATH = "Assets/ZanraLobby/Res2/Prefabs/UiToolTip.prefab";

    /// <summary>Says how to read about a skill, or that nobody has one.</summary>
    public Label? hint;

    private readonly Dictionary<Character, UIObserverPopupSkillElement> popupSkillElementDictionary = [];

    public UiToolTip? toolTip { get; private set; }

    public void InitializeToolTip()
        => toolTip = AssetBundleLoader.LoadPrefab(UI_TOOL_TIP_PATH)
            ?.Copy(Object, made => made.Active = false).Get<UiToolTip>();

    public void CloseToolTip() => toolTip.OrNull()?.OnClose();

    protected override void CreateElements(int team, SceneObject? original, SceneObject parent)
        => UIObserverEntry.List(team, original, parent, popupSkillElementDictionary);

    /// <summary>
    /// Each opening starts with the tooltip closed and chooses the hint anew, from the slots that
    /// exist by then; inactive slots count as well.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        CloseToolTip();
        bool hasSkills = Object.GetInChildren<UIObserverPopupSkillSlot>(inactiveToo: true) is not null;
        hint?.Text = Localization.Localize(hasSkills ? "PANEL_SKILLS_HINT" : "PANEL_SKILLS_NONE");
    }
}
