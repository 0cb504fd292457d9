using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>One number that something adds to a character's play while it is switched on.</summary>
public sealed partial class MentorBehaviour : Component
{
    private Routine? _timer;

    public ID id { get; private set; }

    /// <summary>What the modifier adds now.</summary>
    public float currentValue { get; private set; }

    /// <summary>What the modifier was made to add.</summary>
    public float defaultValue { get; private set; }

    /// <summary>The chance in percent that the modifier counts; 0 for always.</summary>
    public int percent { get; private set; }

    /// <summary>Seconds until the modifier switches itself off; 0 for never.</summary>
    public float duration { get; private set; }

    /// <summary>The modifier's time is over, and it has switched itself off.</summary>
    public event Action? RanOut;

    /// <summary>When the modifier was switched on, in played seconds; 0 while it is off.</summary>
    public double startTime { get; private set; }

    /// <summary>Played seconds until the modifier ends; -1 when it does not end by itself.</summary>
    public float remainTime
        => !Enabled ? 0
            : duration <= 0 ? -1
            : startTime <= 0 ? 0
            : MathF.Max(0, duration - (float)(Time.Played - startTime));

    public static bool IsStatID(ID id) => id is >= ID.DunknLayupStat and <= ID.VimorRecoveryStat;

    public void SetData(ID id, float value, int percent, float duration)
    {
        this.id = id;
        currentValue = value;
        defaultValue = value;
        this.percent = percent;
        this.duration = duration;
    }

    /// <summary>Switches the modifier on, for its duration if it has one, or off.</summary>
    public void SetEnable(bool bEnable)
    {
        if (DebugUI.isOn)
        {
            DebugUI.Text($"MentorBehaviour{id}", $"enabled? {bEnable} [{GameTime.local}", false);
        }

        _timer?.Stop();
        startTime = bEnable ? Time.Played : 0;
        if (bEnable && duration > 0)
        {
            // Its character may still wait to be shown, and then runs nothing.
            _timer = GameManager.Current.Run(EnableForDuration());
        }

        Enabled = bEnable;
    }

    public IEnumerator EnableForDuration()
    {
        startTime = Time.Played;
        yield return Wait.PlayedSeconds(duration);
        SetEnable(false);
        RanOut?.Invoke();
    }

    public float ApplyValue(float inValue) => currentValue + inValue;

    public void SetValue(float inValue) => currentValue = inValue;

    public void Accumulate() => currentValue += defaultValue;
}
