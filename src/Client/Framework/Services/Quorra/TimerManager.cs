namespace Quorra;

/// <summary>Ticks once a second for whoever asked.</summary>
public sealed class TimerManager : Manager
{
    private readonly List<TimerInfo> objects = [];
    private float interval;

    /// <summary>Adds somebody, once.</summary>
    public void AddTimerEvent(TimerInfo info)
    {
        if (!objects.Contains(info))
        {
            objects.Add(info);
        }
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        interval = 1;
        Repeat(RunTimers, 0, interval);
    }

    private void RunTimers()
    {
        // By index: a tick may add more.
        for (int i = 0; i < objects.Count; i++)
        {
            TimerInfo info = objects[i];
            if (!info.delete && !info.stop)
            {
                ((ITimerBehaviour)info.target).TimerUpdate();
                info.tick++;
            }
        }

        objects.RemoveAll(static info => info.delete);
    }
}
