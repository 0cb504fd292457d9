/// <summary>Additions to dictionaries that answer the dictionary, so that calls can be chained.</summary>
public static class DictionaryExtension
{
    /// <summary>Keeps a value under a key, in place of an earlier one.</summary>
    public static Dictionary<K, V> AddOrReplace<K, V>(this Dictionary<K, V> dict, K key, V value)
        where K : notnull
    {
        dict[key] = value;
        return dict;
    }

    /// <summary>Keeps a value unless the key has one.</summary>
    public static Dictionary<K, V> TryAdd<K, V>(Dictionary<K, V> dict, K key, V value)
        where K : notnull
    {
        dict.TryAdd(key, value);
        return dict;
    }

    /// <summary>
    /// Keeps a player's record under a key; an earlier one stays the same object and takes over the numbers.
    /// </summary>
    public static Dictionary<K, V> LobbyPlayerDataAddOrReplace<K, V>(this Dictionary<K, V> dict, K key, V value)
        where K : notnull
        where V : LobbyPlayerData
    {
        if (!dict.TryGetValue(key, out V? known))
        {
            dict.Add(key, value);
            return dict;
        }

        known.PlayerName = value.PlayerName;
        known.TotalNum = value.TotalNum;
        known.WinNum = value.WinNum;
        known.LoseNum = value.LoseNum;
        known.Rate = value.Rate;
        return dict;
    }
}
