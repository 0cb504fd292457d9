namespace Quorra;

/// <summary>Something that is told of every tick.</summary>
public interface ITimerBehaviour
{
    /// <summary>One tick has passed.</summary>
    void TimerUpdate();
}
