using System.Globalization;
using System.Text;
using Sideline;

namespace Zanra;

/// <content>The match clock and its gauge.</content>
public partial class UIScoreboard
{
    private const float TwentyCountStart = 20.03f;
    private const float TenCountStart = 10.03f;
    private const string NumberMotion = "numberAnimation";

    private readonly StringBuilder timeStrBuilder = new(10);
    private float matchRemainClientTime;
    private float prevMatchTotalSec = -1;
    private Label? _tenCountText;

    private Label TenCountText => _tenCountText ??= tenCount.GetInChildren<Label>(inactiveToo: true)!;

    /// <summary>Minutes and seconds: "02:47".</summary>
    public static string GameTimeToUIString(StringBuilder timeStrBuilder, float time)
    {
        int whole = (int)MathF.Max(0, time);
        return timeStrBuilder.Clear()
            .Append(CultureInfo.InvariantCulture, $"{whole / 60:00}:{whole % 60:00}")
            .ToString();
    }

    public void ChangeScoreMode(float matchTotalSec) => mode = matchTotalSec switch
    {
        >= TwentyCountStart => Mode.Normal,
        >= TenCountStart => Mode.TwentyCount,
        >= 0 => Mode.TenCount,
        _ => Mode.Disable,
    };

    public void UpdateGauge(float matchRemain)
    {
        float part = Math.Clamp(matchRemain, 0, GameTime.matchDuration) / GameTime.matchDuration;
        if (part <= 0 || gaugeGradation.Length == 0)
        {
            return;
        }

        int count = gaugeGradation.Length;
        int stop = (int)(part * count);
        int low = Math.Max(stop - 1, 0);
        int high = stop < count ? stop : count - 1;
        gaugeImage.Tint = gaugeGradation[low].Mix(gaugeGradation[high], Math.Clamp((part * count) - high, 0, 1));
        gaugeImage.Value = part;
    }

    public void UpdateMatchScore(float matchTotalSec)
    {
        switch (mode)
        {
            case Mode.TenCount:
                CountTen(matchTotalSec);
                break;
            case Mode.Disable:
                matchTime.Object.Active = false;
                TenCountText.Text = "<size=45>00</size>.<size=45>00</size>";
                matchRemainClientTime = GameTime.matchRemain;
                break;
            default:
                if ((int)matchTotalSec != (int)prevMatchTotalSec || GameTime.matchRemain == 0)
                {
                    matchTime.Text = GameTimeToUIString(timeStrBuilder, matchTotalSec);
                    matchTime.Object.Active = true;
                    tenCount.Active = false;
                    matchRemainClientTime = GameTime.matchRemain;
                }

                break;
        }
    }

    /// <summary>
    /// The last seconds with their hundredths. They follow the match downward at once, wait through small corrections
    /// upward, and jump only when the match is more than a second away.
    /// </summary>
    private void CountTen(float matchTotalSec)
    {
        matchTime.Object.Active = false;
        tenCount.Active = true;
        float shown = MathF.Min(matchTotalSec, matchRemainClientTime);
        if (shown <= 0 && GameTime.originMatchRemainTime > 0)
        {
            shown = matchRemainClientTime;
        }

        shown = MathF.Max(0, shown);
        TenCountText.Text = timeStrBuilder.Clear().Append(CultureInfo.CurrentCulture, $"<size=45>{shown:N2}</size>")
            .ToString();
        if (seconds == matchTotalSec)
        {
            return;
        }

        if (shown - MathF.Truncate(shown) <= BEEP_SOUND_START_TIME_PER_SECOND)
        {
            if (tenCount.Get<Acts>() is { } acts)
            {
                acts.Enabled = true;
                acts.Play(NumberMotion);
            }

            seconds = matchTotalSec;
        }

        float remaining = GameTime.matchRemain;
        PlayBeepSound(remaining, 10, BEEP_SOUND_START_TIME_PER_SECOND);
        if (remaining >= 0
            && (remaining < matchRemainClientTime || matchRemainClientTime <= 0
                || remaining - matchRemainClientTime > 1))
        {
            matchRemainClientTime = remaining;
        }
    }
}
