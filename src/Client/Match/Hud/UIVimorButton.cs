using Sideline;

namespace Zanra;

/// <summary>The special-move button on the screen, with its gauge.</summary>
public partial class UIVimorButton : Component
{
    public static bool isPressed;

    public void Initialize(Character character)
    {
    }
}
