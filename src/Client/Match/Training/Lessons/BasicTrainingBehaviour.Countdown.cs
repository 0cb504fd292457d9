using Sideline;

namespace Zanra;

/// <content>The seconds over the head of a helper who is about to shoot.</content>
public abstract partial class BasicTrainingBehaviour
{
    private const string Beep = "countdown_beep_1";

    /// <summary>Hangs the countdown over somebody's name, hidden.</summary>
    protected static void HangCountdown(Character? character)
    {
        if (uiController is { } screen && character?.ui is { } panel)
        {
            screen.countdown.MoveUnder(panel.Object);
            screen.countdown.Transform.Reset();
            screen.countdown.Transform.LocalPosition = screen.offset;
            screen.countdown.Active = false;
        }
    }

    protected static void ShowCountdown(bool value) => uiController?.countdown.Active = value;

    /// <summary>Shows how many seconds are left, with a beep for each.</summary>
    protected static void ShowCountdown(float secondsLeft)
    {
        if (uiController is not { countdownText: { } text })
        {
            return;
        }

        ShowCountdown(true);
        int seconds = (int)MathF.Ceiling(secondsLeft);
        if (seconds > 0 && text.Text != $"{seconds}")
        {
            text.Text = $"{seconds}";
            Sound.Play(Beep, false);
        }
    }
}
