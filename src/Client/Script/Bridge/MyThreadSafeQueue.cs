using Sideline;

/// <summary>A queue between threads that costs its reader no lock while it is empty.</summary>
public sealed class MyThreadSafeQueue
{
    private readonly Lock m_oMutex = new();
    private readonly Queue<object> m_oQueue = new();

    /// <summary>How many items wait. Read without the lock: a stale answer only delays an item.</summary>
    public int GetCount() => m_oQueue.Count;

    public void Enqueue(object item)
    {
        lock (m_oMutex)
        {
            m_oQueue.Enqueue(item);
        }
    }

    /// <summary>Takes the oldest item, or none.</summary>
    public object? Dequeue()
    {
        if (GetCount() < 1)
        {
            return null;
        }

        lock (m_oMutex)
        {
            return m_oQueue.TryDequeue(out object? item) ? item : null;
        }
    }

    /// <summary>Empties a list and moves every item into it, the oldest first.</summary>
    public void DequeueAll(List<object>? items)
    {
        items?.Clear();
        if (items is null || GetCount() == 0)
        {
            return;
        }

        lock (m_oMutex)
        {
            try
            {
                items.AddRange(m_oQueue);
                m_oQueue.Clear();
            }
            catch (OutOfMemoryException error)
            {
                Log.Error("MyThreadSafeQueue.Dequeue exception: " + error.Message);
            }
        }
    }
}
