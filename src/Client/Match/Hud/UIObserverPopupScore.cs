using Sideline;

namespace Zanra;

/// <summary>Every player's points.</summary>
public partial class UIObserverPopupScore : Component
{
    public void OnScoreChanged()
    {
    }

    public void SetActivateMentor(int mentorBaseID, Character character, bool value)
    {
    }
}
