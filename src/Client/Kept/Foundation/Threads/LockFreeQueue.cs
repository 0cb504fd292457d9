/// <summary>A ring between exactly one thread that puts items in and one that takes them out.</summary>
/// <typeparam name="T">What is handed over.</typeparam>
public sealed class LockFreeQueue<T>(int count)
{
    private readonly T[] items = new T[count];
    private readonly int capacity = count;
    private long head;
    private long tail;

    /// <summary>Makes room for 64 items.</summary>
    public LockFreeQueue()
        : this(64)
    {
    }

    /// <summary>How many items wait.</summary>
    public int Count => (int)(Volatile.Read(ref tail) - Volatile.Read(ref head));

    /// <summary>Whether no item waits.</summary>
    public bool IsEmpty => Count == 0;

    private bool IsFull => Count >= capacity;

    /// <summary>Puts an item in, waiting while there is no room.</summary>
    public void Enqueue(T item)
    {
        while (IsFull)
        {
            Thread.Sleep(1);
        }

        items[tail % capacity] = item;
        Volatile.Write(ref tail, tail + 1);
    }

    /// <summary>Takes the oldest item, or the default when there is none.</summary>
    public T? Dequeue()
    {
        if (IsEmpty)
        {
            return default;
        }

        T item = items[head % capacity];
        Volatile.Write(ref head, head + 1);
        return item;
    }

    /// <summary>Forgets the items; only while neither thread is at work.</summary>
    public void Clear()
    {
        head = 0;
        tail = 0;
    }
}
