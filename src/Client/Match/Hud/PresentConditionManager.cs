using Sideline;

namespace Zanra;

/// <summary>Keeps the panel with the player's statistics up to date.</summary>
[StandIn("The player's statistics are never brought up to date.")]
public partial class PresentConditionManager : Component
{
    public UIPresentCondition? ui;

    public void UpdateCondition()
    {
    }
}
