using Sideline;

namespace Zanra;

/// <summary>Signs that players give each other.</summary>
[StandIn("Players' signs to each other are not shown.")]
public partial class UIEmoticon : Component
{
    public void SetEmoticon(Character character, string iconName, bool isPass)
    {
    }
}
