using Sideline;

namespace Zanra;

/// <summary>The options that can be changed during a match.</summary>
[StandIn("No option can be changed during a match.")]
public partial class UIInMatchOptions : Component
{
    public void Initialize(UIGame game)
    {
    }
}
