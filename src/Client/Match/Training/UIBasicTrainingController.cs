using Sideline;

namespace Zanra;

/// <summary>The screen of the basic training.</summary>
[StandIn("The screen of the basic training can only be left.")]
public partial class UIBasicTrainingController : Component
{
    public void Exit() => UIGame.OnQuitGame();
}
