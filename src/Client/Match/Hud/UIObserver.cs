/*
 * Passes a change of score on to the list of points, if there is one; Initialize merely reports
 * success.
 */
using Sideline;

namespace Zanra;

/// <summary>What somebody sees who only watches.</summary>
[StandIn("Somebody who watches has no controls or panels of his own.")]
public partial class UIObserver : Component
{
    public bool Initialize() => true;

    public UIObserverPopupScore? popupScore;

    public void OnScoreChanged() => popupScore.OrNull()?.OnScoreChanged();
}
