using Sideline;

namespace Zanra;

/// <summary>What a character's cards do for him. Nothing yet.</summary>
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
