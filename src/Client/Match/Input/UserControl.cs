using Sideline;

namespace Zanra;

/// <summary>Turns the user's touches, keys and gamepads into the input of the player whom he plays.</summary>
[StepOrder(MatchStep.UserInput)]
public sealed partial class UserControl : Component
{
    /// <summary>How many directions a player can run in.</summary>
    public uint directions = 16;

    private readonly bool[] cur = new bool[6];
    private Character user = null!;
    private Recorder? recorder;
    private AIDataCollector? aiDataCollector;

    /// <summary>The side to which a spin turns.</summary>
    public enum SpinDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    /// <summary>The places of the buttons among the raw flags.</summary>
    private enum Button
    {
        Triangle = 0,
        Circle = 1,
        Cross = 2,
        Rectangle = 3,
        Vimor = 4,
        ControlChange = 5,
    }

    private CharacterInput Input => user.input;

    private static bool IsPopUpActive => GameManager.Current.ui.OrNull()?.popUp?.isPopUpActive == true;

    /// <summary>
    /// Takes the held buttons over at once, when the user changes to this player: what he holds already counts as held,
    /// and only its release is news.
    /// </summary>
    public void ForceUpdateInput() => CheckInput();

    /// <summary>A place for scripts that want to see what the user presses.</summary>
    public void ShowControlInputsIfDiff(bool[] cur)
    {
    }

    protected override void OnCreated()
    {
        user = Get<Character>()!;
        user.userDelegate += OnUserChanged;
        if (GameModeHelper.GetCharacterCount() == 6 && GameModeHelper.GetAICount() == 0)
        {
            aiDataCollector = new AIDataCollector();
        }
    }

    protected override void OnFrame()
    {
        if (!CanRead)
        {
            return;
        }

        ReadButtons();
        Collect();
        ShowControlInputsIfDiff(cur);
        UpdateMoveInput(UIJoystick.Current.GetMoveAmount());
        UpdateTriangleInput(cur[(int)Button.Triangle]);
        UpdateCircleInput(cur[(int)Button.Circle]);
        UpdateCrossInput(cur[(int)Button.Cross]);
        UpdateRectangleInput(cur[(int)Button.Rectangle]);
        UpdateVimorInput(cur[(int)Button.Vimor]);
        UpdateControlChangeInput(cur[(int)Button.ControlChange]);
        UpdateKeyInput();
    }

    // A match that is left before its result must let go of the file that the next recording needs.
    protected override void OnDestroyed() => aiDataCollector?.Dispose();

    /// <summary>What the user holds goes with him, and never stays pressed under the AI's hands.</summary>
    private void OnUserChanged(bool isTaken)
    {
        if (!isTaken)
        {
            Input.LetGo();
        }
    }

    private bool CanRead => user != null && UIControlButton.triangleButton != null;

    private static bool IsPressed(UIControlButton? button) => button != null && button.IsPressed();

    /// <summary>Scripts know <see cref="ForceUpdateInput"/> by this name.</summary>
    private void CheckInput()
    {
        if (!CanRead)
        {
            return;
        }

        ReadButtons();
        CharacterInput input = Input;
        input.triangle = input.triangleEnable && cur[(int)Button.Triangle];
        input.circle = input.circleEnable && cur[(int)Button.Circle];
        input.cross = input.crossEnable && cur[(int)Button.Cross];
        input.rectangle = input.rectangleEnable && cur[(int)Button.Rectangle];
        input.vimor = input.vimorEnable && cur[(int)Button.Vimor];

        // He has meant the move of whom he played before.
        input.isVimorUsed = cur[(int)Button.Vimor];
        if (GameModeHelper.isTeamControl)
        {
            input.controlChange = input.controlChangeEnable && cur[(int)Button.ControlChange];
        }
    }

    private void ReadButtons()
    {
        cur[(int)Button.Triangle] = IsPressed(UIControlButton.triangleButton) || JoypadManager.B;
        cur[(int)Button.Circle] = IsPressed(UIControlButton.circleButton) || JoypadManager.A;
        cur[(int)Button.Cross] = IsPressed(UIControlButton.crossButton) || JoypadManager.X;
        cur[(int)Button.Rectangle] = IsPressed(UIControlButton.rectangleButton) || JoypadManager.Y;
        bool vimor = UIVimorButton.isPressed || JoypadManager.L1 || JoypadManager.R1 || JoypadManager.R2;
        if (GameModeHelper.isTeamControl)
        {
            cur[(int)Button.Vimor] = vimor;
            cur[(int)Button.ControlChange] = IsPressed(UIControlButton.controlChangeButton) || JoypadManager.L2;
        }
        else
        {
            cur[(int)Button.Vimor] = vimor || JoypadManager.L2;
        }

        // The button glows a moment before he is there. Who only taps it still means the move then; who has held it, and
        // lets go, no longer does.
        cur[(int)Button.Vimor] |= Input is { vimor: true, isVimorUsed: false }
            && GameTime.local - Input.vimorTime < Vimor.Ahead && user.skill.vimor is { ready: false, startsSoon: true };

        // Here, for what takes the button away meanwhile gives it back as if it had been pressed anew.
        Input.isVimorUsed &= cur[(int)Button.Vimor];
    }

    private void Collect()
    {
        if (aiDataCollector is null)
        {
            return;
        }

        if (GameManager.Current.state.behaviour == GameBehaviour.ID.MatchResult)
        {
            aiDataCollector.Save();
            aiDataCollector = null;
        }
        else
        {
            aiDataCollector.Collect(user, cur, UIJoystick.Current.GetMoveAmount());
        }
    }
}
