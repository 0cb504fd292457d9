using Sideline;

namespace Zanra;

/// <summary>What a character's cards do for him.</summary>
[StandIn("Cards have no effect.")]
public partial class CardEffectController : Component
{
    public void Initialize(Character character, List<CardEffect> effects)
    {
    }

    /// <summary>Finishes the setup once all characters of the match exist.</summary>
    public void Initialize()
    {
    }
}
