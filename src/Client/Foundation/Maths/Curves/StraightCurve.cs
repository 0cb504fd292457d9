/// <summary>Keys in the order of their times, with straight lines between them.</summary>
/// <typeparam name="T">What the values are.</typeparam>
public abstract class StraightCurve<T>
{
    public float[]? times;
    public T[]? values;

    /// <summary>Whether there is no key.</summary>
    public bool IsEmpty => times is not { Length: > 0 } || values is not { Length: > 0 };

    /// <summary>Adds a key after the others.</summary>
    public int AddKey(float time, T value)
    {
        times = [.. times ?? [], time];
        values = [.. values ?? [], value];
        return 1;
    }

    /// <summary>The times themselves, not a copy.</summary>
    public float[]? GetKeyTimes() => times;

    /// <summary>The values themselves, not a copy.</summary>
    public T[]? GetKeyValues() => values;

    /// <summary>Begins again without keys.</summary>
    public void ClearKeys()
    {
        times = null;
        values = null;
    }

    /// <summary>Finds the two keys around a time and how far it lies between them, from 0 to 1.</summary>
    private protected float Find(float time, out T from, out T to)
    {
        int last = times!.Length - 1;
        int low = 0;
        int high = last;
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (times[middle] <= time)
            {
                low = middle;
            }
            else
            {
                high = middle - 1;
            }
        }

        int next = Math.Min(low + 1, last);
        from = values![low];
        to = values[next];
        return time <= times[low] || next == low ? 0 : (time - times[low]) / (times[next] - times[low]);
    }
}
