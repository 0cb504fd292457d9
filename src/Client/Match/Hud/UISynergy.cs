using Sideline;

namespace Zanra;

/// <summary>What players of a team do for each other.</summary>
public partial class UISynergy : Component
{
    public void Initialize(List<uint>? synergies)
    {
    }
}
