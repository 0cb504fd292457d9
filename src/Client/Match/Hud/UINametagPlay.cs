using Sideline;

namespace Zanra;

/// <summary>A player's name above his head.</summary>
public partial class UINametagPlay : Component
{
    public void ResetNameTag()
    {
    }
}
