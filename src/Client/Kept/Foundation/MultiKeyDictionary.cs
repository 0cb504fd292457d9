/// <summary>Values by two keys. Reading a first key that is new makes an empty place for it.</summary>
/// <typeparam name="T1">The first key.</typeparam>
/// <typeparam name="T2">The second key.</typeparam>
/// <typeparam name="T3">The values.</typeparam>
public class MultiKeyDictionary<T1, T2, T3> : Dictionary<T1, Dictionary<T2, T3>>
    where T1 : notnull
    where T2 : notnull
{
    /// <summary>The values of a first key by their second.</summary>
    public new Dictionary<T2, T3> this[T1 key]
    {
        get
        {
            if (!TryGetValue(key, out Dictionary<T2, T3>? inner))
            {
                Add(key, inner = []);
            }

            return inner;
        }
        set => base[key] = value;
    }

    /// <summary>Whether there is a value of both keys.</summary>
    public bool ContainsKey(T1 key1, T2 key2)
        => TryGetValue(key1, out Dictionary<T2, T3>? inner) && inner.ContainsKey(key2);
}
