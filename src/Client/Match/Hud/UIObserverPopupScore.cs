using Sideline;

namespace Zanra;

/// <summary>Lists every player's points for somebody who watches.</summary>
[StandIn("The players' points and mentors are not listed.")]
public partial class UIObserverPopupScore : Component
{
    public void OnScoreChanged()
    {
    }

    public void SetActivateMentor(int mentorBaseID, Character character, bool value)
    {
    }
}
