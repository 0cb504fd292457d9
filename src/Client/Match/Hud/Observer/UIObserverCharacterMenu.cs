using Sideline;

namespace Zanra;

/// <summary>One team's players, of whom a spectator chooses whom to follow.</summary>
public sealed partial class UIObserverCharacterMenu : Component
{
    public int teamNumber;

    /// <summary>What the entries are made from; gone once they are.</summary>
    public SceneObject? elementPrefab;

    private readonly Dictionary<Character, UIObserverCharacterElement> elementDictionary = [];

    public IEnumerable<UIObserverCharacterElement> elements => elementDictionary.Values;

    public void Initialize()
    {
        UIObserverEntry.List(teamNumber, elementPrefab, Object, elementDictionary);
        elementPrefab = null;
    }

    /// <summary>Shows or hides the mark of being followed on every entry.</summary>
    public void SetElementActivationObject(bool value)
    {
        foreach (UIObserverCharacterElement element in elementDictionary.Values)
        {
            element.activationObject?.Active = value;
        }
    }
}
