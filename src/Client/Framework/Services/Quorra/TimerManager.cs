using Sideline;

namespace Quorra;

/// <summary>
/// Ticks once a second for whoever asked, by the time that passes for everybody: slow motion changes nothing, and seconds in
/// which the game was too busy are made up for.
/// </summary>
public sealed class TimerManager : Manager
{
    private readonly List<TimerInfo> objects = [];
    private double _next;

    /// <summary>Adds somebody, once.</summary>
    public void AddTimerEvent(TimerInfo info)
    {
        if (!objects.Contains(info))
        {
            objects.Add(info);
        }
    }

    /// <inheritdoc/>
    protected override void OnStart() => _next = Time.Lived;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        while (_next <= Time.Lived)
        {
            // First, so that a tick that fails does so once a second and not in every frame.
            _next++;
            RunTimers();
        }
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
