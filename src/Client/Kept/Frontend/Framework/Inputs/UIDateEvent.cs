using Quorra;

/// <summary>A deadline on the wall clock, which its owner looks at when it suits him.</summary>
public sealed class UIDateEvent
{
    /// <summary>The duration as it was given.</summary>
    public float time;

    public Action? DeadEvent;

    /// <summary>A deadline that is so many seconds away.</summary>
    public UIDateEvent(long dead_time, Action? deadEvent)
    {
        (time, DeadEvent, init_time) = (dead_time, deadEvent, Util.NowUniversalTimeTicks());
        end_time = init_time + dead_time;
    }

    /// <summary>A deadline that is so many minutes away.</summary>
    public UIDateEvent(float dead_time, Action? deadEvent)
        : this((long)MathF.Ceiling(dead_time * 60), deadEvent)
    {
        time = dead_time;
    }

    /// <summary>The deadline, in seconds since 1970.</summary>
    public long end_time { get; set; }

    /// <summary>When it was set, in seconds since 1970.</summary>
    public long init_time { get; set; }

    /// <summary>Calls <see cref="DeadEvent"/> if the deadline has come: each time, not only the first.</summary>
    public void TimerUpdate()
    {
        if (Util.NowUniversalTimeTicks() >= end_time)
        {
            DeadEvent?.Invoke();
        }
    }
}
