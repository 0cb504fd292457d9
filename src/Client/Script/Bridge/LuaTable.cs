using System.Collections;
using Sideline;

/// <summary>
/// A table of the scripts. Its values arrive as double, string, bool, <see cref="LuaTable"/>,
/// <see cref="LuaFunction"/>, a vector or colour, one of the program's own objects, or none.
/// </summary>
public sealed class LuaTable : LuaBase, IEnumerable<KeyValuePair<object, object?>>
{
    internal LuaTable(LuaState state, int place)
        : base(state, place)
    {
    }

    /// <summary>How many keys it has, not only those from 1 upward.</summary>
    public int Count
    {
        get
        {
            LuaStack stack = State.L;
            int count = 0;
            Push(stack);
            for (stack.PushNil(); stack.Next(-2); stack.Pop())
            {
                count++;
            }

            stack.Pop();
            return count;
        }
    }

    public IEnumerable<object> Keys => this.Select(entry => entry.Key);

    public IEnumerable<object?> Values => this.Select(entry => entry.Value);

    /// <summary>The values at the keys from 1 to <see cref="Count"/>; none where such a key is absent.</summary>
    public IEnumerable<object?> Items => Enumerable.Range(1, Count).Select(key => this[key]);

    /// <summary>The value of a key as a script would read or write it, a metatable included.</summary>
    public object? this[object key]
    {
        get
        {
            LuaState state = State;
            int top = state.L.Top;
            try
            {
                Push(state.L);
                state.Push(key);
                state.Index();
                return state.Translator.ValueAt(-1);
            }
            finally
            {
                state.Restore(top);
            }
        }

        set => State.Assign(this, key, value);
    }

    /// <summary>
    /// Its own entries as they are now, in the interpreter's order: a list comes first, from 1 upward.
    /// </summary>
    public IEnumerator<KeyValuePair<object, object?>> GetEnumerator()
    {
        LuaState state = State;
        LuaStack stack = state.L;
        int top = stack.Top;
        List<KeyValuePair<object, object?>> entries = [];
        try
        {
            Push(stack);
            for (stack.PushNil(); stack.Next(top + 1); stack.Pop())
            {
                if (state.Translator.ValueAt(top + 2) is { } key)
                {
                    entries.Add(KeyValuePair.Create(key, state.Translator.ValueAt(top + 3)));
                }
            }
        }
        finally
        {
            state.Restore(top);
        }

        return entries.GetEnumerator();
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
