/// <summary>Keeps script values under numbers, in a global table that scripts can read too.</summary>
public static class LuaTargetRef
{
    public const string RefName = "_TRef";

    private static int index;

    /// <summary>The table, which is made when a state first needs it.</summary>
    public static LuaTable Init(LuaState state)
    {
        if (state.Globals[RefName] is not LuaTable table)
        {
            state.Globals[RefName] = table = state.NewTable();
        }

        return table;
    }

    /// <summary>Keeps the value on top of the stack, which stays there. No number is given out twice.</summary>
    public static int Ref(LuaState state)
    {
        using LuaTable table = Init(state);
        table.Push(state.L);
        state.L.PushCopy(-2);
        state.L.RawSet(-2, ++index);
        state.L.Pop();
        return index;
    }

    public static void UnRef(LuaState state, int number) => Init(state)[number] = null;

    /// <summary>What is kept under a number, if that is a table.</summary>
    public static LuaTable? GetTable(LuaState state, int number) => Init(state)[number] as LuaTable;
}
