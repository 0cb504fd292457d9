using Sideline;

namespace Zanra;

/// <summary>What the trainer says during a step of the tutorial.</summary>
[StandIn("Nothing is said during a step of the tutorial.")]
public sealed partial class UITutorialDialogueController : Component
{
    public void ShowDescription(string key)
    {
    }
}
