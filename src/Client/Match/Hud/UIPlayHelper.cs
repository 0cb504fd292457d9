using Sideline;

namespace Zanra;

/// <summary>Advice for the player, in a bubble.</summary>
[StandIn("The player gets no advice.")]
public partial class UIPlayHelper : Component
{
    public enum Category
    {
        Shoot = 0,
        Rebound = 1,
        Steal = 2,
        Block = 3,
        Vimor = 4,
        ShootCanCel = 5,
    }

    public void Show(uint charID, Category category, int condition)
    {
    }
}
