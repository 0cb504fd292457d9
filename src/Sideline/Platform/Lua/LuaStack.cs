using System.Text;
using static Sideline.LuaJit;

namespace Sideline;

/// <summary>
/// The stack on which the program and one thread of scripts exchange values. Places count from 1 at the bottom and
/// from -1 at the top. Tables are read and written raw: only <see cref="TryCall"/> runs a script's code.
/// </summary>
/// <param name="Handle">The interpreter's own name for the thread; 0 for none.</param>
public readonly unsafe record struct LuaStack(nint Handle)
{
    /// <summary>As a count of results: as many as the function gives.</summary>
    public const int AllResults = -1;

    // Tells the program's handles from other blocks of the same size.
    private const int HandleMark = 0x51DE11E;
    private const int ShortText = 256;

    /// <summary>How many values lie on it. Setting it drops values, or fills up with nil.</summary>
    public int Top
    {
        get => lua_gettop(Handle);
        set => lua_settop(Handle, value);
    }

    /// <summary>Drops values from the top.</summary>
    public void Pop(int count = 1) => lua_settop(Handle, -count - 1);

    /// <summary>Takes a value out; those above it move down.</summary>
    public void Remove(int place) => lua_remove(Handle, place);

    /// <summary>Moves the top value down to a place.</summary>
    public void Insert(int place) => lua_insert(Handle, place);

    /// <summary>Makes room for so many more values, if there can be.</summary>
    public bool TryGrow(int room) => lua_checkstack(Handle, room) != 0;

    /// <summary>What lies at a place.</summary>
    public LuaType TypeAt(int place) => (LuaType)lua_type(Handle, place);

    /// <summary>The number at a place, or 0.</summary>
    public double NumberAt(int place) => lua_tonumber(Handle, place);

    /// <summary>False for nil and false, true for all else.</summary>
    public bool BooleanAt(int place) => lua_toboolean(Handle, place) != 0;

    /// <summary>The text at a place, or none when something else lies there.</summary>
    public string? TextAt(int place)
    {
        if (TypeAt(place) != LuaType.String)
        {
            return null;
        }

        nuint length;
        byte* bytes = lua_tolstring(Handle, place, &length);
        return Encoding.UTF8.GetString(bytes, checked((int)length));
    }

    /// <summary>The number that <see cref="PushHandle"/> put at a place, or 0.</summary>
    public int HandleAt(int place)
    {
        if (TypeAt(place) != LuaType.Userdata || lua_objlen(Handle, place) != 2 * sizeof(int))
        {
            return 0;
        }

        int* block = (int*)lua_touserdata(Handle, place);
        return block[0] == HandleMark ? block[1] : 0;
    }

    /// <summary>Tells one table or function from every other while it lives.</summary>
    public nint IdentityAt(int place) => lua_topointer(Handle, place);

    /// <summary>Pushes nil.</summary>
    public void PushNil() => lua_pushnil(Handle);

    /// <summary>Pushes a number.</summary>
    public void PushNumber(double value) => lua_pushnumber(Handle, value);

    /// <summary>Pushes true or false.</summary>
    public void PushBoolean(bool value) => lua_pushboolean(Handle, value ? 1 : 0);

    /// <summary>Pushes a text as UTF-8.</summary>
    public void PushText(ReadOnlySpan<char> text)
    {
        Span<byte> room = text.Length <= ShortText
            ? stackalloc byte[3 * ShortText]
            : new byte[Encoding.UTF8.GetByteCount(text)];
        int length = Encoding.UTF8.GetBytes(text, room);
        fixed (byte* bytes = room)
        {
            lua_pushlstring(Handle, bytes, (nuint)length);
        }
    }

    /// <summary>Pushes the value at a place once more.</summary>
    public void PushCopy(int place) => lua_pushvalue(Handle, place);

    /// <summary>Pushes the table of the globals.</summary>
    public void PushGlobals() => lua_pushvalue(Handle, Globals);

    /// <summary>Pushes a new, empty table.</summary>
    public void PushNewTable() => lua_createtable(Handle, 0, 0);

    /// <summary>Pushes a new value that carries a number which scripts can neither read nor forge.</summary>
    public void PushHandle(int handle)
    {
        int* block = (int*)lua_newuserdata(Handle, 2 * sizeof(int));
        block[0] = HandleMark;
        block[1] = handle;
    }

    /// <summary>Replaces the key on top by its value in the table at a place.</summary>
    public void RawGet(int table) => lua_rawget(Handle, table);

    /// <summary>Pushes an item of the table at a place.</summary>
    public void RawGet(int table, int key) => lua_rawgeti(Handle, table, key);

    /// <summary>Pops a value and, below it, its key into the table at a place.</summary>
    public void RawSet(int table)
    {
        if (TypeAt(-2) == LuaType.Nil || (TypeAt(-2) == LuaType.Number && double.IsNaN(NumberAt(-2))))
        {
            Pop(2);
            throw new ArgumentException("Neither nil nor NaN can be the key of a table.");
        }

        lua_rawset(Handle, table);
    }

    /// <summary>Pops a value into an item of the table at a place.</summary>
    public void RawSet(int table, int key) => lua_rawseti(Handle, table, key);

    /// <summary>
    /// Replaces the key on top (first nil) by the table's next key and its value, or pops it at the end.
    /// </summary>
    public bool Next(int table) => lua_next(Handle, table) != 0;

    /// <summary>Pushes the metatable of the value at a place, if it has one.</summary>
    public bool TryPushMetatable(int place) => lua_getmetatable(Handle, place) != 0;

    /// <summary>Pops a table and makes it the metatable of the value at a place.</summary>
    public void SetMetatable(int place) => _ = lua_setmetatable(Handle, place);

    /// <summary>Pops a value and keeps it from the collector under the number that is returned.</summary>
    public int Keep() => luaL_ref(Handle, Registry);

    /// <summary>Pushes a value that was kept.</summary>
    public void PushKept(int reference) => lua_rawgeti(Handle, Registry, reference);

    /// <summary>Ends what <see cref="Keep"/> began.</summary>
    public void Release(int reference) => luaL_unref(Handle, Registry, reference);

    /// <summary>
    /// Pushes code as a function, or else the compiler's message. The interpreter does not check byte code, and a
    /// wrong byte can end the process: allow it only from a source that is trusted.
    /// </summary>
    public bool TryCompile(ReadOnlySpan<byte> code, string name, bool allowsByteCode = false)
    {
        fixed (byte* bytes = code)
        {
            return luaL_loadbufferx(Handle, bytes, (nuint)code.Length, "@" + name, allowsByteCode ? "bt" : "t") == 0;
        }
    }

    /// <summary>Replaces a function and the arguments above it by its results, or else by its error.</summary>
    /// <param name="arguments">How many there are.</param>
    /// <param name="results">How many to keep.</param>
    /// <param name="handler">The place of a function that sees the error first, or 0.</param>
    public bool TryCall(int arguments, int results = AllResults, int handler = 0)
        => lua_pcall(Handle, arguments, results, handler) == 0;

    /// <summary>What a host function returns to have an error raised in the script that called it.</summary>
    public int Fail(string message)
    {
        lua_pushlightuserdata(Handle, 1);
        PushText(message);
        return 2;
    }
}
