using System.Collections.Concurrent;

namespace Sideline;

/// <content>What other threads hand over.</content>
public sealed partial class Engine
{
    private readonly ConcurrentQueue<Action> _posted = new();

    /// <summary>
    /// Has work done by the thread that owns the engine, at the beginning of its next frame. Any thread may call this.
    /// </summary>
    public void Post(Action work) => _posted.Enqueue(work);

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
