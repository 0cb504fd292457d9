using Sideline;

namespace Zanra;

/// <summary>Shows how long the user's skills still rest.</summary>
[StandIn("Nothing shows how long skills still rest.")]
public partial class UICooldownTime : Component
{
    public void AddCooldownTimeElements(Character character)
    {
    }

    public void SetElementsAlpha(uint charID, float alpha)
    {
    }
}
