using System.Globalization;
using System.Text;
using Sideline;

namespace Zanra;

/// <content>The shot clock, and what is heard of both clocks.</content>
public partial class UIScoreboard
{
    private const string LastSecondsFill = "white";

    private int beepChecker;
    private int prevMatchRemain = -1;

    /// <summary>Whole seconds with two digits; in the last second its hundredths.</summary>
    public static string ClockToUIString(StringBuilder timeStrBuilder, float fTime)
    {
        timeStrBuilder.Clear();
        return fTime >= 1
            ? timeStrBuilder.Append(CultureInfo.InvariantCulture, $"{(int)fTime:00}").ToString()
            : timeStrBuilder.Append((int)(fTime * 100)).ToString();
    }

    /// <summary>What is left of the attack, or of the match when that ends first.</summary>
    public float GetAttackTime() => MathF.Max(0, MathF.Min(GameTime.attackRemain, GameTime.matchRemain));

    public void UpdateTeamUI(GameState gameState)
    {
        UpdateShotClock();
        int whole = (int)GameTime.matchRemain;
        if (whole == prevMatchRemain && gameState.behaviour is GameBehaviour.ID.GoalIn or GameBehaviour.ID.AttackReady)
        {
            ActivateShotclock(false);
        }

        prevMatchRemain = whole;
    }

    public void UpdateShotClock()
    {
        GameState gameState = Match!.state;
        bool isRunning = gameState.behaviour
                is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear or GameBehaviour.ID.ExtraTimeAttack
            && Ball.Instance is { prevState: { } previous } ball
            && ball.state.behaviour != BallBehaviour.ID.MANUAL
            && previous.behaviour != BallBehaviour.ID.MANUAL;
        if (!isRunning)
        {
            ActivateShotclock(false);
            return;
        }

        SetShotclockColorToDefault();
        bool wasShown = shotClock.text.Object.Active;
        shotClock.text.Object.Active = true;
        StandWith(gameState.attackTeam);
        float time = GetAttackTime();
        shotClock.point?.Active = time < 1;
        if (time >= 1 && wasShown && (int)time == (int)m_prevAttackTime)
        {
            return;
        }

        if (mode != Mode.Disable)
        {
            shotClock.text.Text = ClockToUIString(timeStrBuilder, time).PadLeft(2, '0');
        }

        m_prevAttackTime = time;
    }

    public void ActivateShotclock(bool value)
    {
        shotClock.text.Object.Active = value;
        shotClock.original.Active = value;
    }

    public void SetShotclockColorToDefault()
    {
        if (GetAttackTime() <= beepStartTime)
        {
            return;
        }

        shotClock.text.Fill = shotClock.textColor;
        shotClock.image.Tint = shotClock.imageColor;
        if (shotClock.original.ActiveInScene)
        {
            shotClock.animator.Rest(0);
            shotClock.animator.Rest(1);
        }
    }

    /// <summary>Announces the last seconds of an attack, each once.</summary>
    public void Timer()
    {
        float time = GetAttackTime();
        int whole = (int)time;
        if (time is < 1 or >= 6 || whole == beepChecker)
        {
            return;
        }

        beepChecker = whole;
        PlayShotclockAnimation(whole);
        if (mode != Mode.TenCount)
        {
            PlayBeepSound(whole, beepStartTime);
        }

        if (GameTime.matchRemain < GameTime.attackRemain)
        {
            PlayCountdownVoice(whole);
        }
    }

    public void PlayShotclockAnimation(int time)
    {
        if (shotClock.original.ActiveInScene)
        {
            if (shotClock.image.Tint == shotClock.imageColor)
            {
                shotClock.animator.Play("Change");
            }

            shotClock.animator.Play("Run");
        }

        shotClock.text.Fill = LastSecondsFill;
    }

    public void PlayCountdownVoice(int time)
    {
        if (Match is not { isDuringGame: true } match || time is < 1 or > 6)
        {
            return;
        }

        MCU.Voice.Type voice = time switch
        {
            1 => MCU.Voice.Type.One,
            2 => MCU.Voice.Type.Two,
            3 => MCU.Voice.Type.Three,
            4 => MCU.Voice.Type.Four,
            _ => MCU.Voice.Type.Five,
        };
        match.npcController.mcu.PlaySoundMore("Countdown", voice, isStopPlaying: time < 5, isIgnorePlaying: time >= 5);
    }

    /// <summary>Beeps at the beginning of each of the last seconds.</summary>
    public void PlayBeepSound(float targetTime, int startCountNum, float actualSoundTime)
    {
        float whole = MathF.Truncate(targetTime);
        if (targetTime < startCountNum + actualSoundTime && whole >= 0 && targetTime - whole >= 0
            && targetTime - whole <= actualSoundTime)
        {
            Beep(whole == 0);
        }
    }

    public void PlayBeepSound(float targetTime, int startCountNum)
    {
        if (targetTime >= 0 && targetTime <= startCountNum)
        {
            Beep(targetTime == 0);
        }
    }

    private static void Beep(bool isLast) => Sound.Play(isLast ? "countdown_beep_3" : "countdown_beep_1", false);

    private void StandWith(int attackTeam)
    {
        bool hasPlace = attackTeam >= 0 && attackTeam < teamList.Count;
        shotClock.original.Active = hasPlace;
        if (hasPlace && teamList[attackTeam].teamScore!.shotClockParent is { } parent
            && shotClock.original.Parent != parent)
        {
            shotClock.original.MoveUnder(parent);
        }
    }

    /// <summary>The parts of the shot clock.</summary>
    [TemplateRecord]
    public class ShotClock
    {
        /// <summary>What stands with the attacking team.</summary>
        public SceneObject original = null!;

        public Label text = null!;

        /// <summary>Stands before the hundredths of the last second, which would read as a new attack's time.</summary>
        public SceneObject? point;

        /// <summary>The clock's face.</summary>
        public DrawingView image = null!;

        public Acts animator = null!;

        /// <summary>How the seconds are filled until the last ones.</summary>
        public string textColor = "";

        public Color imageColor = Color.White;

        /// <summary>Keeps the colours that the layout gives.</summary>
        public void SetColors()
        {
            textColor = text.OrNull()?.Fill ?? textColor;
            imageColor = image.OrNull()?.Tint ?? imageColor;
        }
    }
}
