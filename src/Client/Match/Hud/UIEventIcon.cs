using Sideline;

namespace Zanra;

/// <summary>The sign of an event that changes the match.</summary>
public partial class UIEventIcon : Component
{
    public void Initialize(uint cardID)
    {
    }
}
