using Sideline;

namespace Zanra;

/// <summary>The menu of the skill training.</summary>
[StandIn("The menu of the skill training can only be left.")]
public partial class UITrainingMenu : Component
{
    public void OnExit() => UIGame.OnQuitGame();
}
