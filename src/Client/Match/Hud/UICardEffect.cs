using Sideline;

namespace Zanra;

/// <summary>Tells the player that one of his cards takes effect.</summary>
[StandIn("Nothing tells the player that a card works.")]
public partial class UICardEffect : Component
{
    public void Initialize()
    {
    }

    public void Invoke(CardEffect_Enable notice)
    {
    }
}
