/*
 * Keeps one score row per player in a dictionary, which UIObserverEntry.List fills when the base
 * class's Initialize calls CreateElements for each team. Fresh figures reach the rows through
 * OnScoreChanged, called by the observer and again whenever the window is enabled.
 */
using Sideline;

namespace Zanra;

/// <summary>Lists every player's figures and mentors.</summary>
public sealed partial class UIObserverPopupScore : UIObserverPopup
{
    private readonly Dictionary<Character, UIObserverPopupScoreElement> popupScoreElementDictionary = [];

    public void OnScoreChanged()
    {
        foreach ((Character character, UIObserverPopupScoreElement row) in popupScoreElementDictionary)
        {
            if (character != null)
            {
                row.OnScoreChanged(character);
            }
        }
    }

    /// <summary>
    /// Does nothing for a player without a row, or for a mentor that the row has no element for.
    /// </summary>
    public void SetActivateMentor(int mentorBaseID, Character character, bool value)
        => popupScoreElementDictionary.GetValueOrDefault(character)?.MentorActivate(mentorBaseID, value);

    protected override void CreateElements(int team, SceneObject? original, SceneObject parent)
        => UIObserverEntry.List(team, original, parent, popupScoreElementDictionary);

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // Who comes back to a match was told the scores before there were rows.
        OnScoreChanged();
    }
}
