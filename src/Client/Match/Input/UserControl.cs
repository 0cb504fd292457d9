using Sideline;

namespace Zanra;

/// <summary>Turns the user's touches, keys and gamepads into the input of the player whom he plays.</summary>
[StepOrder(MatchStep.UserInput)]
public sealed partial class UserControl : Component
{
    public const float DOUBLE_PRESS_TIME = 0.15f;
    public const float PASS_CANCEL_TIME = 0.15f;

    public uint directions = 16;

    public enum SpinDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    /// <summary>Takes the held buttons over at once, when the user changes to this player.</summary>
    public void ForceUpdateInput() => throw new NotImplementedException();
}
