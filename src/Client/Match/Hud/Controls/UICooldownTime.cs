using Sideline;

namespace Zanra;

/// <summary>How long skills still rest.</summary>
public partial class UICooldownTime : Component
{
    public void AddCooldownTimeElements(Character character)
    {
    }

    public void SetElementsAlpha(uint charID, float alpha)
    {
    }
}
