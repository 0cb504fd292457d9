using Sideline;

namespace Zanra;

/// <summary>Shows the synergies: what the players of a team do for each other.</summary>
[StandIn("The team's synergies are not shown.")]
public partial class UISynergy : Component
{
    public void Initialize(List<uint>? synergies)
    {
    }
}
