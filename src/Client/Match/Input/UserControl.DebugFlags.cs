namespace Zanra;

/// <content>For developers: what reaches the player, and what holds it back.</content>
public sealed partial class UserControl
{
    /// <summary>Writes the state of the buttons into the stick's word for debugging.</summary>
    public void InjectDebugFlag()
    {
        if (UIJoystick.Instance is not { } joystick)
        {
            return;
        }

        CharacterInput input = Input;
        bool isShoulderHeld = JoypadManager.L1 || JoypadManager.L2 || JoypadManager.R1 || JoypadManager.R2;
        foreach ((DebugButtonFlag flag, bool isSet) in (ReadOnlySpan<(DebugButtonFlag, bool)>)
            [
                (DebugButtonFlag.Popup, IsPopUpActive),
                (DebugButtonFlag.Circle, input.circle),
                (DebugButtonFlag.Cross, input.cross),
                (DebugButtonFlag.Rectangle, input.rectangle),
                (DebugButtonFlag.Triangle, input.triangle),
                (DebugButtonFlag.Vimor, input.vimor),
                (DebugButtonFlag.Vimor_Touch, UIVimorButton.isPressed),
                (DebugButtonFlag.Joypad_A, JoypadManager.A),
                (DebugButtonFlag.Joypad_B, JoypadManager.B),
                (DebugButtonFlag.Joypad_X, JoypadManager.X),
                (DebugButtonFlag.Joypad_Y, JoypadManager.Y),
                (DebugButtonFlag.Joypad_F, isShoulderHeld),
                (DebugButtonFlag.Circle_Enable, input.circleEnable),
                (DebugButtonFlag.Cross_Enable, input.crossEnable),
                (DebugButtonFlag.Rectangle_Enable, input.rectangleEnable),
                (DebugButtonFlag.Triangle_Enable, input.triangleEnable),
                (DebugButtonFlag.Vimor_Enable, input.vimorEnable),
            ])
        {
            joystick.UpdateDebugButtonFlag(flag, isSet);
        }
    }
}
