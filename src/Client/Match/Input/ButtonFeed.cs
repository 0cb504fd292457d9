using Sideline;

namespace Zanra;

/// <summary>
/// Presses and releases the buttons of a player, and tells his action what they add up to: a double press, a shot or a
/// pass that is taken back. A person and the learned policy play through it alike.
/// </summary>
/// <param name="owner">Who presses. While it is disabled, letting go takes nothing back.</param>
/// <param name="player">Whose buttons they are.</param>
/// <param name="clock">
/// The seconds by which the pass and guard buttons are timed; the shoot button keeps the match clock.
/// </param>
public sealed class ButtonFeed(Component owner, Character player, Func<float> clock)
{
    /// <summary>Two presses less than so many seconds apart are one gesture.</summary>
    public const float DOUBLE_PRESS_TIME = 0.15f;

    /// <summary>Who lets the pass button go within so many seconds takes the pass back.</summary>
    public const float PASS_CANCEL_TIME = 0.15f;

    /// <summary>Who lets the shoot button go within so many seconds only fakes.</summary>
    public const float ShootCancelTime = 0.2f;

    private float lastPostupUpdatedTime;
    private float lastShootPressedTime;
    private float shootDownTime;
    private float lastPassPressedTime;

    private CharacterInput Input => player.input;

    public void Triangle(bool value)
    {
        Input.triangle = value;
        Input.OnTriangleInputChanged(value);
        lastPostupUpdatedTime = clock();
        if (value)
        {
            Input.OnTriangleInput();
        }
    }

    public void Circle(bool value)
    {
        float now = GameTime.local;
        Input.circle = value;
        Input.OnCircleInputChaged(value);
        if (!value)
        {
            lastShootPressedTime = now;
            if (IsFake(now) && owner.Enabled)
            {
                Input.OnShootCancelInput();
            }

            return;
        }

        shootDownTime = now;
        Input.OnCircleInput();
        if (now - lastShootPressedTime < DOUBLE_PRESS_TIME)
        {
            Input.OnDoubleShootInput();
        }

        if (clock() - lastPostupUpdatedTime < DOUBLE_PRESS_TIME)
        {
            Input.OnPostupShootInput();
        }
    }

    public void Cross(bool value)
    {
        float now = clock();
        Input.cross = value;
        Input.OnCrossInputChanged(value);
        if (!value)
        {
            if (now - lastPassPressedTime < PASS_CANCEL_TIME && owner.Enabled)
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

    public void Rectangle(bool value)
    {
        Input.rectangle = value;
        Input.OnRectangleInputChanged(value);
        if (value)
        {
            Input.OnRectangleInput();
        }
    }

    public void Vimor(bool value)
    {
        Input.vimor = value;
        Input.OnVimorInputChanged(value);
        if (value)
        {
            Input.OnVimorInput();
        }
    }

    /// <summary>
    /// Whether a shot was only tapped. Who holds the button until the move before is over means to shoot, however soon he lets
    /// go then. Between a press and its shot lies a frame, and a half is for the rounding.
    /// </summary>
    private bool IsFake(float now)
        => now - player.m_fStartShootingTime <= ShootCancelTime
            && now - shootDownTime <= ShootCancelTime + (1.5f * Time.Delta);
}
