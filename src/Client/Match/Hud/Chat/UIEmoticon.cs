using Sideline;

namespace Zanra;

/// <summary>Signs that players give each other.</summary>
public partial class UIEmoticon : Component
{
    public void SetEmoticon(Character character, string iconName, bool isPass)
    {
    }
}
