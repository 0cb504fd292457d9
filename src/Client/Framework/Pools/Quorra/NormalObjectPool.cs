namespace Quorra;

/// <summary>Plain objects for another use. It makes none itself.</summary>
/// <typeparam name="T">What is kept.</typeparam>
public sealed class NormalObjectPool<T>(Action<T>? actionOnGet, Action<T>? actionOnRelease)
    where T : class
{
    private readonly Stack<T> m_Stack = new();
    private readonly Action<T>? m_ActionOnGet = actionOnGet;
    private readonly Action<T>? m_ActionOnRelease = actionOnRelease;

    /// <summary>The object that came back last; none when there is none.</summary>
    public T? Get()
    {
        if (m_Stack.TryPop(out T? item))
        {
            m_ActionOnGet?.Invoke(item);
        }

        return item;
    }

    /// <summary>Takes an object in.</summary>
    public void Release(T item)
    {
        if (m_Stack.TryPeek(out T? top) && ReferenceEquals(top, item))
        {
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
        }

        m_ActionOnRelease?.Invoke(item);
        m_Stack.Push(item);
    }
}
