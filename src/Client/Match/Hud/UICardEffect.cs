using Sideline;

namespace Zanra;

/// <summary>Tells that a card works.</summary>
public partial class UICardEffect : Component
{
    public void Initialize()
    {
    }
}
