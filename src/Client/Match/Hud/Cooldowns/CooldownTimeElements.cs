using Sideline;

namespace Zanra;

/// <summary>The cooldown icons of one player.</summary>
public partial class CooldownTimeElements(uint charID)
{
    public readonly uint m_charID = charID;

    /// <summary>The icons by the index of their cooldown.</summary>
    public readonly Dictionary<int, List<UICooldownTimeElement>> m_elementDictionary = [];

    /// <summary>What is made see-through while the AI plays him.</summary>
    public readonly List<Place> m_ListCanvasRenderer = [];

    /// <summary>Takes all icons away, for others to come.</summary>
    public void Init()
    {
        foreach (UICooldownTimeElement icon in m_elementDictionary.Values.SelectMany(icons => icons))
        {
            icon.Object.Destroy();
        }

        m_elementDictionary.Clear();
        m_ListCanvasRenderer.Clear();
    }

    public void UpdateCanvasRendererList()
    {
        m_ListCanvasRenderer.Clear();
        m_ListCanvasRenderer.AddRange(m_elementDictionary.Values.SelectMany(icons => icons)
            .Select(icon => icon.Object.GetInChildren<Place>(inactiveToo: true)).OfType<Place>());
    }

    /// <summary>A cooldown has begun: its icons join the end of the row.</summary>
    public void EnableElement(CooldownTime.CooldownTaskStruct task) => IconsOf(task)?.ForEach(icon =>
    {
        icon.Object.SiblingIndex = int.MaxValue;
        icon.StartFillAmount(task.startTime, task.endTime);
    });

    public void DisableElement(CooldownTime.CooldownTaskStruct task)
        => IconsOf(task)?.ForEach(icon => icon.StopFillAmount());

    /// <summary>The player asks for a skill that still rests. It may share the icon of another.</summary>
    public void Alert(CharacterBehaviour.ID characterBehaviourID)
    {
        if (CooldownTimeBinderTable.Find_characterBehaviourID((int)characterBehaviourID) is { } binder)
        {
            m_elementDictionary.GetValueOrDefault(binder.index)?.ForEach(
                static icon => icon.SetTrigger(UICooldownTimeElement.ALERT_TRIGGER_NAME));
        }
    }

    public void SwitchUser(float _fAlpha) => m_ListCanvasRenderer.ForEach(place => place.Opacity = _fAlpha);

    private List<UICooldownTimeElement>? IconsOf(CooldownTime.CooldownTaskStruct task)
        => ReplayManager.isHighlightMode || ReplayManager.isReplayingMode
            ? null
            : m_elementDictionary.GetValueOrDefault(task.index);
}
