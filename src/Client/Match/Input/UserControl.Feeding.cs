using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Changes on their way into the player's input, with the gestures that they are part of.</content>
public sealed partial class UserControl
{
    private float lastPostupUpdatedTime;
    private float lastShootPressedTime;
    private float lastPassPressedTime;

    private static float RealTime => (float)Time.Real;

    private bool IsPlayback => recorder?.mode == Recorder.Mode.Play;

    /// <summary>The skill training records the user's input, and plays it back in his place.</summary>
    public void AssignRecorder(Recorder recorder) => this.recorder = recorder;

    public void SubscribeFeeds()
    {
        recorder!.Subscribe_v("Move", FeedMoveInput);
        recorder.Subscribe_b("Triangle", FeedTriangleInput);
        recorder.Subscribe_b("Rectangle", FeedRectangleInput);
        recorder.Subscribe_b("Circle", FeedCircleInput);
        recorder.Subscribe_b("Cross", FeedCrossInput);
        recorder.Subscribe_b("Vimor", FeedVimorInput);
        recorder.Subscribe_b("esc", FeedEscKeyInput);
    }

    public void FeedMoveInput(Vec3 value)
    {
        Input.move = value;
        user.m_vInput = value;
        if (IsPlayback)
        {
            UIJoystick.Current.SetThumbPositionByModifiedValue(value);
        }

        user.currentBehaviour?.OnMoveInputChanged(Input.move);
    }

    public void FeedTriangleInput(bool value)
    {
        Input.triangle = value;
        ShowTouch(UIControlButton.triangleButton, value);
        Input.OnTriangleInputChanged(value);
        lastPostupUpdatedTime = RealTime;
        if (value)
        {
            Input.OnTriangleInput();
        }
    }

    public void FeedCircleInput(bool value)
    {
        float now = GameTime.local;
        Input.circle = value;
        ShowTouch(UIControlButton.circleButton, value);
        Input.OnCircleInputChaged(value);
        if (!value)
        {
            lastShootPressedTime = now;
            if (now - user.m_fStartShootingTime <= ShootCancelTime && Enabled)
            {
                Input.OnShootCancelInput();
            }

            return;
        }

        Input.OnCircleInput();
        if (now - lastShootPressedTime < DOUBLE_PRESS_TIME)
        {
            Input.OnDoubleShootInput();
        }

        if (RealTime - lastPostupUpdatedTime < DOUBLE_PRESS_TIME)
        {
            Input.OnPostupShootInput();
        }
    }

    public void FeedCrossInput(bool value)
    {
        float now = RealTime;
        Input.cross = value;
        ShowTouch(UIControlButton.crossButton, value);
        Input.OnCrossInputChanged(value);
        if (!value)
        {
            if (now - lastPassPressedTime < PASS_CANCEL_TIME && Enabled)
            {
                Input.OnPassCancelInput();
            }

            return;
        }

        Input.OnCrossInput();
        if (now - lastPassPressedTime < DOUBLE_PRESS_TIME)
        {
            Input.OnDoublePassInput();
        }

        if (GameTime.local - lastShootPressedTime < DOUBLE_PRESS_TIME)
        {
            Input.OnShootPassInput();
        }

        lastPassPressedTime = now;
    }

    public void FeedRectangleInput(bool value)
    {
        Input.rectangle = value;
        ShowTouch(UIControlButton.rectangleButton, value);
        Input.OnRectangleInputChanged(value);
        if (value)
        {
            Input.OnRectangleInput();
        }
    }

    public void FeedVimorInput(bool value)
    {
        Input.vimor = value;
        Input.OnVimorInputChanged(value);
        if (value)
        {
            Input.OnVimorInput();
        }
    }

    public void FeedControlChangeInput(bool value)
    {
        Input.controlChange = value;
        Input.OnControlChangeInputChanged(value);
        if (value)
        {
            Input.OnControlChangeInput();
        }
    }

    public void FeedEscKeyInput(bool value)
    {
        if (value && InputManager.Instance.BackButtonHandlerCount == 0)
        {
            Ball.Reset(Define.POS_FREETHROW);
        }
    }

    private void ShowTouch(UIControlButton? button, bool isPressed)
    {
        if (IsPlayback && button != null)
        {
            button!.forceTouch = isPressed;
        }
    }
}
