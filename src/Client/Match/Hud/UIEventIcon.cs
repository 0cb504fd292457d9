using Sideline;

namespace Zanra;

/// <summary>The sign of an event that changes the match.</summary>
[StandIn("An event that changes the match has no sign.")]
public partial class UIEventIcon : Component
{
    public void Initialize(uint cardID)
    {
    }
}
