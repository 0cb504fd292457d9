using Sideline;

namespace Zanra;

/// <summary>What a character's cards do for him.</summary>
[StandIn("Cards have no effect.")]
public partial class CardEffectController : Component
{
    public void Initialize(Character character, List<CardEffect> effects)
    {
    }

    /// <summary>Once everybody is there.</summary>
    public void Initialize()
    {
    }
}
