using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Changes on their way into the player's input, with the gestures that they are part of.</content>
public sealed partial class UserControl
{
    private ButtonFeed Buttons => field ??= new ButtonFeed(this, user, static () => (float)Time.Played);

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
        ShowTouch(UIControlButton.triangleButton, value);
        Buttons.Triangle(value);
    }

    public void FeedCircleInput(bool value)
    {
        ShowTouch(UIControlButton.circleButton, value);
        Buttons.Circle(value);
    }

    public void FeedCrossInput(bool value)
    {
        ShowTouch(UIControlButton.crossButton, value);
        Buttons.Cross(value);
    }

    public void FeedRectangleInput(bool value)
    {
        ShowTouch(UIControlButton.rectangleButton, value);
        Buttons.Rectangle(value);
    }

    public void FeedVimorInput(bool value)
    {
        if (value && !IsPlayback)
        {
            // Before the press: as the move begins, the gauge is spent.
            GameManager.Current.ui.OrNull()?.plays.controls?.vimorButton.OrNull()?.Advise();
        }

        Buttons.Vimor(value);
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
            button.forceTouch = isPressed;
        }
    }
}
