using System.Globalization;
using Sideline;

/// <summary>
/// Moves values between the program and the scripts' stack. Numbers, texts and booleans cross as themselves, vectors
/// and colours as tables, and everything else as a handle that keeps its object alive while a script has it.
/// </summary>
public sealed class ObjectTranslator
{
    private readonly LuaState _state;
    private readonly ClassBinder _classes;

    // A handle is never given out twice, so a late release cannot hit another object.
    private readonly Dictionary<int, object> _objects = [];
    private readonly Dictionary<object, int> _handles = new(new Sameness());
    private int _lastHandle;
    private int _userdataByHandle;

    internal ObjectTranslator(LuaState state)
    {
        _state = state;
        _classes = new ClassBinder(state, this);
        ValueTypes = new ScriptValueTypes(state);
    }

    /// <summary>How many handles of the program's objects the scripts have.</summary>
    public int HandleCount => _objects.Count;

    internal ScriptValueTypes ValueTypes { get; }

    /// <summary>Pushes a value. Returns the handle of an object that has an identity, else 0.</summary>
    public int Push(object? value)
    {
        LuaStack stack = _state.L;
        switch (value)
        {
            case null:
                stack.PushNil();
                break;
            case bool flag:
                stack.PushBoolean(flag);
                break;
            case string or char:
                stack.PushText(value.ToString());
                break;
            case double or float or int or uint or long or ulong or short or ushort or byte or sbyte or decimal:
                stack.PushNumber(Convert.ToDouble(value, CultureInfo.InvariantCulture));
                break;
            case LuaBase own:
                own.Push(stack);
                break;
            case ValueType:
                if (!ValueTypes.TryPush(value))
                {
                    PushObject(stack, value);
                }

                break;
            default:
                return PushObject(stack, value);
        }

        return 0;
    }

    /// <summary>The value at a place of the stack. An imported class arrives as its type.</summary>
    public object? ValueAt(int place)
    {
        LuaStack stack = _state.L;
        return stack.TypeAt(place) switch
        {
            LuaType.Boolean => stack.BooleanAt(place),
            LuaType.Number => stack.NumberAt(place),
            LuaType.String => stack.TextAt(place),
            LuaType.Function => new LuaFunction(_state, place),
            LuaType.Table => ValueTypes.ValueAt(place) ?? new LuaTable(_state, place),
            LuaType.Userdata => _objects.GetValueOrDefault(stack.HandleAt(place)) switch
            {
                Released released => released.Target,
                ImportedClass imported => imported.Type,
                object held => held,
                null => null,
            },
            _ => null,
        };
    }

    /// <summary>The values from a place of the stack to its top.</summary>
    public object?[] ValuesFrom(int first)
    {
        int count = _state.L.Top - first + 1;
        object?[] values = count > 0 ? new object?[count] : [];
        for (int i = 0; i < count; i++)
        {
            values[i] = ValueAt(first + i);
        }

        return values;
    }

    /// <summary>
    /// Ends a handle's hold on its object. Other scripts may have been given the same handle, so it still works for
    /// as long as the program itself keeps the object.
    /// </summary>
    public void Release(int handle)
    {
        if (_objects.GetValueOrDefault(handle) is { } held and not Released)
        {
            Forget(held, handle);
            _objects[handle] = new Released(held);
        }
    }

    /// <summary>
    /// Neither collector sees a ring such as control, listener, script, control: this cuts those of the dead.
    /// </summary>
    internal void ReleaseDestroyed()
    {
        foreach (int handle in _handles.Where(entry => entry.Key is Destroyable { IsDestroyed: true })
            .Select(entry => entry.Value).ToList())
        {
            Release(handle);
        }
    }

    internal void Open()
    {
        _state.L.TryCompile("return setmetatable({}, { __mode = 'v' })"u8, "handles");
        _state.L.TryCall(0, 1);
        _userdataByHandle = _state.L.Keep();
        _classes.Open();
    }

    internal void Close()
    {
        _classes.Close();
        _objects.Clear();
        _handles.Clear();
    }

    /// <summary>The scripts' collector has found the handle at place 1.</summary>
    internal int Collected(LuaStack stack)
    {
        int handle = stack.HandleAt(1);
        if (_objects.Remove(handle, out object? held))
        {
            Forget(held, handle);
        }

        return 0;
    }

    private void Forget(object held, int handle)
    {
        // The object may have crossed again while this handle waited for the collector.
        if (_handles.GetValueOrDefault(held) == handle)
        {
            _handles.Remove(held);
        }
    }

    private int PushObject(LuaStack stack, object value)
    {
        stack.PushKept(_userdataByHandle);
        int handle = _handles.GetValueOrDefault(value);
        stack.RawGet(-1, handle);
        if (stack.TypeAt(-1) == LuaType.Nil)
        {
            stack.Pop();
            int metatable = _classes.MetatableOf(value);
            handle = ++_lastHandle;
            _objects[handle] = value;
            _handles[value] = handle;
            stack.PushHandle(handle);
            stack.PushKept(metatable);
            stack.SetMetatable(-2);
            stack.PushCopy(-1);
            stack.RawSet(-3, handle);
        }

        stack.Remove(-2);
        return handle;
    }

    private sealed class Released(object target) : WeakReference(target);

    /// <summary>
    /// Members of enumerations and classes cross as one handle each, so that scripts can use them as keys.
    /// </summary>
    private sealed class Sameness : IEqualityComparer<object>
    {
        public new bool Equals(object? x, object? y)
            => x is Enum or ImportedClass ? x.Equals(y) : ReferenceEquals(x, y);

        public int GetHashCode(object value)
            => value is Enum or ImportedClass
                ? value.GetHashCode()
                : ReferenceEqualityComparer.Instance.GetHashCode(value);
    }
}
