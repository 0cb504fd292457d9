using Sideline;

namespace Zanra;

/// <summary>What lies over the picture while a highlight is shown.</summary>
public partial class UIHighlight : Component
{
    public bool Initialize() => true;
}
