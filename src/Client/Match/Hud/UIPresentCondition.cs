using Sideline;

namespace Zanra;

/// <summary>The panel with the player's statistics.</summary>
[StandIn("The panel with the player's statistics is not shown.")]
public partial class UIPresentCondition : Component
{
    public void Initialze()
    {
    }

    public void SetPanelActive(bool active)
    {
    }

    public void SetHighlightText()
    {
    }
}
