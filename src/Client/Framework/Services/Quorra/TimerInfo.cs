namespace Quorra;

/// <summary>Somebody who is told of every tick, until it is stopped or deleted.</summary>
public sealed class TimerInfo(string className, object target)
{
    public long tick;
    public bool stop;
    public bool delete;
    public readonly object target = target;
    public readonly string className = className;
}
