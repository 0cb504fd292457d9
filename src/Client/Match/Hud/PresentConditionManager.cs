using Sideline;

namespace Zanra;

/// <summary>Keeps the panel with the player's statistics up to date.</summary>
public partial class PresentConditionManager : Component
{
    public UIPresentCondition? ui;

    public void UpdateCondition()
    {
    }
}
