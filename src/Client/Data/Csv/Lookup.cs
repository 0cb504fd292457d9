using System.Runtime.CompilerServices;

namespace Tables;

/// <summary>Searches the rows of a table. The tables remember the answers.</summary>
public static class Lookup
{
    /// <summary>The first row with this value in a column, or none.</summary>
    public static TRow? First<TRow, TKey>(List<TRow> rows, TKey find, Func<TRow, TKey> column)
        where TRow : class
        where TKey : IEquatable<TKey>
    {
        foreach (TRow row in rows)
        {
            if (column(row).Equals(find))
            {
                return row;
            }
        }

        return null;
    }

    /// <summary>Every row with this value in a column, in the order of the file.</summary>
    public static List<TRow> All<TRow, TKey>(List<TRow> rows, TKey find, Func<TRow, TKey> column)
        where TRow : class
        where TKey : IEquatable<TKey>
    {
        List<TRow> found = [];
        foreach (TRow row in rows)
        {
            if (column(row).Equals(find))
            {
                found.Add(row);
            }
        }

        return found;
    }

    /// <summary>
    /// The first row that fits a record of the roster, or none. It is remembered for as long as that record lives.
    /// </summary>
    public static TRow? Of<TRecord, TRow>(
        TRecord record, ConditionalWeakTable<TRecord, TRow?> known, List<TRow> rows, Predicate<TRow> fits)
        where TRecord : class
        where TRow : class
    {
        if (!known.TryGetValue(record, out TRow? row))
        {
            row = rows.Find(fits);
            known.Add(record, row);
        }

        return row;
    }
}
