using Sideline;

namespace Zanra;

/// <summary>The special-move button on the screen, with its gauge.</summary>
[StandIn("The special-move button and its gauge are not shown.")]
public partial class UIVimorButton : Component
{
    public static bool isPressed;

    /// <summary>Shows the user's own special move.</summary>
    public void Initialize()
    {
        if (Character.user is { } user)
        {
            Initialize(user);
        }
    }

    public void Initialize(Character character)
    {
    }
}
