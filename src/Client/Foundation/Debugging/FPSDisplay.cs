using System.Collections;
using System.Globalization;
using Sideline;

/// <summary>
/// Shows how many frames a second there are, as the mean of the last two seconds. While the match does something
/// heavy that was planned, the number stands still.
/// </summary>
public sealed class FPSDisplay : Component
{
    private static readonly double frequency = 1;
    private static readonly double smoothInterval = 2;
    private static bool realFPS = true;

    private readonly List<double> times = [];
    private Label? text;
    private bool prevFake;
    private int framesPerSec;

    /// <summary>The number that is shown.</summary>
    public int FramesPerSec
    {
        get => framesPerSec;
        set
        {
            if (framesPerSec != value)
            {
                framesPerSec = value;
                text.OrNull()?.Text = string.Create(CultureInfo.InvariantCulture, $"{value}fps");
            }
        }
    }

    /// <summary>More frames than that are never shown.</summary>
    private static int TargetRate
        => Engine.Current.TargetFrameRate is > 0 and int chosen ? chosen : Engine.Current.DisplayRate;

    /// <summary>Lets the number stand still.</summary>
    public static void ShowFakeFPS() => realFPS = false;

    /// <summary>Lets the number follow the frames again.</summary>
    public static void ShowRealFPS() => realFPS = true;

    /// <inheritdoc/>
    protected override void OnCreated() => text = Get<Label>();

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        // A match that ended while the number stood still never let it go on.
        realFPS = true;
        FramesPerSec = TargetRate;
        StopRoutines();
        Run(Measure());
    }

    /// <inheritdoc/>
    protected override void OnLateFrame()
    {
        double now = Time.Now;
        if (!realFPS)
        {
            prevFake = true;
            if (times.Count > 0)
            {
                return;
            }
        }
        else if (prevFake)
        {
            prevFake = false;
            FillGap(now);
        }

        Add(now);
    }

    /// <summary>Acts as if the frames had gone on at the rate that was shown meanwhile.</summary>
    private void FillGap(double now)
    {
        if (times.Count == 0)
        {
            return;
        }

        double last = times[^1];
        int missing = (int)Math.Ceiling((now - last) * framesPerSec);
        for (int i = 1; i < missing; i++)
        {
            Add(last + ((now - last) * i / missing));
        }
    }

    private void Add(double time)
    {
        int old = 0;
        while (old < times.Count && time - times[old] > smoothInterval)
        {
            old++;
        }

        times.RemoveRange(0, old);
        times.Add(time);
    }

    private IEnumerator Measure()
    {
        Wait pause = Wait.Seconds(frequency);
        while (true)
        {
            yield return pause;
            if (times.Count > 1 && times[^1] > times[0])
            {
                // A hair less, so that sixty frames a second are not counted as sixty-one.
                double rate = (times.Count - 1) / (times[^1] - times[0]);
                FramesPerSec = Math.Min(TargetRate, (int)Math.Ceiling(rate - 1e-6));
            }
        }
    }
}
