/*
 * Lets scripts build and use .NET collections, which they cannot create or index by themselves in
 * the types the program expects. The Make methods copy a Lua table, whose items count from 1, into
 * collections that count from 0. Numbers from scripts are doubles, and a boxed double never equals
 * a boxed int, so dictionary calls and ListContains pass their keys through AsKey first. Searches
 * and most loops share SaysYes, by which a script function ends the walk.
 */
using System.Collections;

/// <content>Lists, arrays and dictionaries. Their indices count from 0.</content>
public static partial class LuaUtil
{
    private static readonly Type listType = typeof(List<>);

    /// <summary>
    /// Items keep the types they arrive with, as an ArrayList takes anything.
    /// </summary>
    public static ArrayList? MakeArrayList(LuaTable? table)
        => table is null ? null : new ArrayList(table.Items.ToArray());

    /// <summary>
    /// Unlike MakeArray, takes the element type from the caller, so an empty table still gives an
    /// array, of length 0.
    /// </summary>
    public static Array? MakeArrayWithType(LuaTable? table, Type type)
    {
        if (table is null)
        {
            return null;
        }

        Array array = MakeArrayWithType(type, table.Count);
        for (int i = 0; i < array.Length; i++)
        {
            // With three items, table[1] to table[3] land in slots 0 to 2. SetValue widens numbers
            // but does not narrow them: a double for an int array throws an InvalidCastException,
            // and null leaves the element type's default.
            array.SetValue(table[i + 1], i);
        }

        return array;
    }

    public static Array MakeArrayWithType(Type type, int length) => Array.CreateInstance(type, length);

    public static int[]? MakeIntArray(LuaTable? table) => table?.Items.Select(ScriptValue.To<int>).ToArray();

    /// <summary>An array of the type of the first item; none without one.</summary>
    public static Array? MakeArray(LuaTable? table)
    {
        // MakeList has already settled the element type and checked each item against it, so the
        // copy below cannot meet a foreign type. A table of 1.5 and 2.5 becomes a double[] of
        // length 2.
        if (MakeList(table) is not { } list)
        {
            return null;
        }

        Array array = MakeArrayWithType(list.GetType().GenericTypeArguments[0], list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    /// <summary>A list of the type of the first item; none without one.</summary>
    public static IList? MakeList(LuaTable? table)
        => table?[1] is { } first ? MakeListWithType(first.GetType(), table) : null;

    /// <summary>
    /// Nothing is converted: Add throws an ArgumentException for an item of another type, such as a
    /// boxed double in a list of int. MakeIntListWithType converts each item instead.
    /// </summary>
    public static IList MakeListWithType(Type type, LuaTable table)
    {
        IList list = MakeListWithType(type);
        foreach (object? item in table.Items)
        {
            list.Add(item);
        }

        return list;
    }

    /// <summary>
    /// Closes List&lt;&gt; over the type at run time, so the result is a true List&lt;T&gt; that
    /// can be passed where the program asks for one.
    /// </summary>
    public static IList MakeListWithType(Type type) => Activator.CreateInstance(listType.MakeGenericType(type)) as IList
        ?? throw new ArgumentException($"There is no list of {type}.");

    /// <summary>
    /// The table must not be null, whereas MakeIntArray answers null for null.
    /// </summary>
    public static List<int> MakeIntListWithType(LuaTable table) => [.. table.Items.Select(ScriptValue.To<int>)];

    public static void ArraySet(Array array, int index, object? value) => array.SetValue(value, index);

    public static object? ArrayGet(Array array, int index) => array.GetValue(index);

    /// <summary>A number is added as a whole one, cut toward zero.</summary>
    public static void ListAdd(IList list, object? element)
        => list.Add(element is double number ? (int)number : element);

    public static void ListInsert(IList list, int index, object? element) => list.Insert(index, element);

    public static void ListRemove(IList list, object? value) => list.Remove(value);

    public static void ListRemoveAt(IList list, int index) => list.RemoveAt(index);

    public static void ListClear(IList list) => list.Clear();

    public static int ListCount(IList list) => list.Count;

    public static object? ListGet(IList list, int index) => list[index];

    /// <summary>
    /// A whole double is looked for as an int, so 3.0 finds the 3 in a list of int. A fraction such
    /// as 2.5 throws a FormatException.
    /// </summary>
    public static bool ListContains(IList list, object? element)
        => list.Contains(element is null ? null : AsKey(element));

    /// <summary>
    /// Null can mean that nothing matched or that the matching item is itself null; ListFindIndex
    /// tells them apart with -1.
    /// </summary>
    public static object? ListFind(IList list, LuaFunction matches)
        => ListFindIndex(list, matches) is >= 0 and int index ? list[index] : null;

    public static int ListFindIndex(IList list, LuaFunction matches)
    {
        // The count is read once, so items that the function appends are not visited. The function
        // must not shrink the list, or a later index falls outside it.
        for (int i = 0, count = list.Count; i < count; i++)
        {
            if (SaysYes(matches, list[i]))
            {
                return i;
            }
        }

        return -1;
    }

    /// <summary>Stops after the first call that answers true.</summary>
    public static void ListForeach(IList list, LuaFunction visit) => ListFindIndex(list, visit);

    /// <inheritdoc cref="ListForeach"/>
    public static void IEnumerableForeach(IEnumerable items, LuaFunction visit)
        => _ = items.Cast<object?>().Any(item => SaysYes(visit, item));

    /// <summary>
    /// A missing key gives null instead of throwing, as the non-generic indexer does for the
    /// standard dictionaries.
    /// </summary>
    public static object? DictionaryGet(IDictionary dictionary, object key) => dictionary[AsKey(key)];

    public static bool DictionaryContainsKey(IDictionary dictionary, object key) => dictionary.Contains(AsKey(key));

    /// <summary>
    /// Throws when the key is there already; DictionarySet overwrites. In both, key 7.0 with value
    /// 90.0 is stored as int 7 and long 90, while under a string key the value stays a double.
    /// </summary>
    public static void DictionaryAdd(IDictionary dictionary, object key, object? value)
        => dictionary.Add(AsKey(key), AsValue(key, value));

    public static void DictionarySet(IDictionary dictionary, object key, object? value)
        => dictionary[AsKey(key)] = AsValue(key, value);

    public static int DictionaryCount(IDictionary dictionary) => dictionary.Count;

    public static void DictionaryClear(IDictionary dictionary) => dictionary.Clear();

    /// <summary>An entry without key and value when there is none.</summary>
    public static DictionaryEntry DictionaryFirst(IDictionary dictionary)
        => dictionary.GetEnumerator() is { } entries && entries.MoveNext() ? entries.Entry : default;

    /// <summary>Calls a function with every key and its value, whatever it answers.</summary>
    public static void DictionaryForeach(IDictionary dictionary, LuaFunction visit)
    {
        // The function must not add entries to the dictionary: the standard enumerators then throw
        // an InvalidOperationException at the next step.
        foreach (DictionaryEntry entry in dictionary)
        {
            visit.Call(entry.Key, entry.Value);
        }
    }

    public static ICollection DictionaryGetKeySet(IDictionary dictionary) => dictionary.Keys;

    public static ICollection DictionaryGetValueSet(IDictionary dictionary) => dictionary.Values;

    /// <summary>
    /// Makes a copy, so a script can go through the keys from DictionaryGetKeySet and change the
    /// dictionary meanwhile.
    /// </summary>
    public static ArrayList GetArrayListFromICollection(ICollection collection) => new(collection);

    /// <summary>
    /// Takes an ICollection because a Stack&lt;T&gt; is no IList, and so does not fit ListCount.
    /// </summary>
    public static int StackCount(ICollection collection) => collection.Count;

    public static Hashtable CreateHashTable() => [];

    /// <summary>
    /// Only the boolean true as first result counts. Nil, no result, 1 or the text "true" all mean
    /// no, so a loop's function that returns nothing sees every item.
    /// </summary>
    private static bool SaysYes(LuaFunction function, object? item) => function.Call([item]) is [true, ..];

    /// <summary>Scripts have only doubles, and the program's keys are whole numbers.</summary>
    private static object AsKey(object key) => key switch
    {
        double number when double.IsInteger(number) => checked((int)number),
        double number => throw new FormatException($"{number} is no whole number."),
        _ => key,
    };

    /// <summary>The program's numbers by id are times, which are long.</summary>
    private static object? AsValue(object key, object? value)
        => key is double && value is double number ? (long)number : value;
}
