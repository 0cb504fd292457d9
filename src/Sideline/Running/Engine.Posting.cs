using System.Collections.Concurrent;

namespace Sideline;

/// <content>What other threads hand over, and the wish to end.</content>
public sealed partial class Engine
{
    private readonly ConcurrentQueue<Action> _posted = new();

    /// <summary>True once the program was asked to end; whoever steps the engine ends it after the frame.</summary>
    public bool IsEnding { get; private set; }

    /// <summary>Has work done by the thread that owns the engine, at the beginning of its next frame. Any thread may call this.</summary>
    public void Post(Action work) => _posted.Enqueue(work);

    /// <summary>Asks the program to end.</summary>
    public void End() => IsEnding = true;

    private void RunPosted()
    {
        // What is posted from now on waits for the next frame, or work that posts again would never end.
        for (int left = _posted.IsEmpty ? 0 : _posted.Count; left > 0 && _posted.TryDequeue(out Action? work); left--)
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                Report(error, source: null);
            }
        }
    }
}
