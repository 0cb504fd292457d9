using Sideline;

namespace Zanra;

/// <summary>What lies over the picture while a highlight is shown.</summary>
[StandIn("Nothing lies over the picture during a highlight.")]
public partial class UIHighlight : Component
{
    public bool Initialize() => true;
}
