/*
 * Builds one Lua metatable for each class and side, static or instance, and fills it as scripts
 * name members. Open compiles the Lua half and must run before the first MetatableOf. When a
 * script names an unknown member, the Lua code calls Learn, which finds it by reflection and
 * pushes a function that the metatable caches; later uses skip the lookup. Those functions take
 * their arguments through the translator and return results through Give. Close empties static
 * fields that still hold dead script values.
 */
using System.Collections;
using System.Reflection;
using Sideline;

/// <summary>
/// Gives scripts the public members of the program's classes. A member is looked up when a script first names it, and
/// is then remembered in the metatable of its class.
/// </summary>
internal sealed class ClassBinder(LuaState state, ObjectTranslator translator)
{
    /// <summary>
    /// An imported class and an object of that class show different members, so the side is part of
    /// the key. The number is the reference under which the state keeps the metatable.
    /// </summary>
    private readonly Dictionary<(Type Type, bool IsStatic), int> _metatables = [];
    private readonly Dictionary<(Type Type, string Name), Overloads> _indexers = [];
    /// <summary>
    /// Static fields that a script has put a Lua value into; Close goes through them.
    /// </summary>
    private readonly HashSet<FieldInfo> _filledSlots = [];
    private LuaFunction? _makeMetatable;

    /// <summary>
    /// The chunk takes the shared handlers and returns a factory, and each call of that makes a
    /// metatable with caches of its own. Naming Count the first time runs learn and stores a
    /// getter; the second time goes straight to it. Keys that are not strings bypass the caches and
    /// go to the indexer. If learn raises an error nothing is stored, so the next use looks again.
    /// </summary>
    private static ReadOnlySpan<byte> Metatables => """
        local item, setItem, length, equal, text, collected = ...
        local type = type
        return function(learn, construct)
          local methods, getters, setters = {}, {}, {}
          return {
            __index = function(self, key)
              local method, get = methods[key], getters[key]
              if not (method or get) then
                if type(key) ~= "string" then return item(self, key) end
                method, get = learn(key, false)
                methods[key], getters[key] = method, get
              end
              if method then return method end
              return get(self)
            end,
            __newindex = function(self, key, value)
              local set = setters[key]
              if not set then
                if type(key) ~= "string" then return setItem(self, key, value) end
                set = learn(key, true)
                setters[key] = set
              end
              return set(self, value)
            end,
            __call = construct, __len = length, __eq = equal, __tostring = text, __gc = collected, __metatable = false,
          }
        end
        """u8;

    public void Open()
    {
        // The order must match the names that the chunk unpacks on its first line.
        LuaHostFunction[] shared = [Item, SetItem, Length, Equal, Text, translator.Collected];
        using LuaFunction chunk = state.Compile(Metatables, "classes", isFromBundle: false);
        _makeMetatable = chunk.Call([.. shared.Select(state.NewFunction)])?[0] as LuaFunction;
        state.Register(new LuaMethod("import", Import));
        state.Register(new LuaMethod("typeof", _ => Give(translator.ValueAt(1))));
        state.Register(new LuaMethod("alive", _ => Give(Living(translator.ValueAt(1)) is not null)));
    }

    /// <summary>Slots are static and outlive the state.</summary>
    public void Close()
    {
        // Only values that are no longer alive are cleared, so the slots' values must be dead by
        // the time this runs. A field that has since been given something else is left alone.
        foreach (FieldInfo slot in _filledSlots.Where(slot => slot.GetValue(null) is LuaBase { IsAlive: false }))
        {
            slot.SetValue(null, null);
        }
    }

    /// <summary>The reference of the metatable for a handle of this value.</summary>
    public int MetatableOf(object value)
    {
        (Type type, bool isStatic) = value is ImportedClass imported ? (imported.Type, true) : (value.GetType(), false);
        // An imported class is looked up under the type it stands for, so importing X gives (X,
        // static) and an object of X gives (X, instance).
        if (_metatables.TryGetValue((type, isStatic), out int known))
        {
            return known;
        }

        LuaFunction make = _makeMetatable ?? throw new InvalidOperationException("The state is not open yet.");
        int handler = make.BeginPCall();
        state.PushFunction(stack => Learn(type, isStatic, stack.TextAt(1) ?? "", isWritten: stack.BooleanAt(2)));
        // Found at the first call and then reused. Lua passes the called handle itself as argument
        // 1, so the real arguments start at 2. Calling a class constructs it; calling an object
        // runs its Invoke, which is what makes delegates callable.
        Overloads? calls = null;
        state.PushFunction(_ => isStatic
            ? Give((calls ??= new Overloads(type.Name, type.GetConstructors())).Call(null, translator.ValuesFrom(2)))
            : Give((calls ??= Methods(type, "Invoke", false)).Call(Self(type), translator.ValuesFrom(2))));
        make.PCall(handler, 2);
        // The reference is taken while the new metatable is still on the stack, before the call is
        // ended.
        int metatable = _metatables[(type, isStatic)] = state.L.Keep();
        make.EndPCall(handler);
        return metatable;
    }

    /// <summary>
    /// Without FlattenHierarchy, static members inherited from a base class would not be found.
    /// </summary>
    private static BindingFlags Public(bool isStatic)
        => BindingFlags.Public
            | (isStatic ? BindingFlags.Static | BindingFlags.FlattenHierarchy : BindingFlags.Instance);

    private static Overloads Methods(Type type, string name, bool isStatic)
        => new($"{type.Name}.{name}", type.GetMember(name, MemberTypes.Method, Public(isStatic)).Cast<MethodBase>());

    /// <summary>
    /// A destroyed object reaches scripts as nil, so they can test for it in the usual way.
    /// </summary>
    private static object? Living(object? value) => value is Destroyable { IsDestroyed: true } ? null : value;

    /// <summary>Pushes a setter; or else a method and a getter, one of which is nil.</summary>
    private int Learn(Type type, bool isStatic, string name, bool isWritten)
    {
        // What a class declares itself comes before what it hides.
        MemberInfo? member = type.GetMember(name, Public(isStatic)).FirstOrDefault()
            ?? (isStatic ? type.GetNestedType(name) : null);
        // An unknown name, a constant, a read-only field and a property without a public setter
        // all have no setter and end in this error.
        if (isWritten)
        {
            state.PushFunction(
                Setter(type, isStatic, member) ?? throw new LuaScriptException($"{type.Name}.{name} cannot be set."));
            return 1;
        }

        // All overloads of the name are gathered, and the choice among them is made at each call.
        // An instance method has its object as argument 1, so its own arguments start at 2; a
        // static one has none before them.
        if (member is MethodInfo)
        {
            Overloads methods = Methods(type, name, isStatic);
            state.PushFunction(
                _ => Give(methods.Call(isStatic ? null : Self(type), translator.ValuesFrom(isStatic ? 1 : 2))));
            return 1;
        }

        // The Lua side reads two results, method and then getter, so nil has to fill the first
        // place.
        state.L.PushNil();
        state.PushFunction(Getter(type, isStatic, member)
            ?? throw new LuaScriptException($"{type.Name} has no {(isStatic ? "static " : "")}member \"{name}\"."));
        return 2;
    }

    /// <summary>
    /// Null means that the member cannot be read, as with an event or a property without a public
    /// getter, and Learn turns it into an error.
    /// </summary>
    private LuaHostFunction? Getter(Type type, bool isStatic, MemberInfo? member)
    {
        switch (member)
        {
            case Type nested:
                // A nested class is handed out like an imported one, so its static members and
                // constructors can be used from there.
                return _ => Give(new ImportedClass(nested));
            case FieldInfo field:
                return _ => Give(field.GetValue(isStatic ? null : Self(type)));
            case PropertyInfo { GetMethod: { IsPublic: true } method }:
                Overloads get = new($"{type.Name}.{member.Name}", [method]);
                return _ => Give(get.Call(isStatic ? null : Self(type), []));
            default:
                return null;
        }
    }

    /// <summary>
    /// The metatable calls a setter with the handle first, even for a static member, so the value
    /// is argument 2 in both cases.
    /// </summary>
    private LuaHostFunction? Setter(Type type, bool isStatic, MemberInfo? member)
    {
        switch (member)
        {
            case FieldInfo { IsInitOnly: false, IsLiteral: false } field:
                return _ => Set(field, isStatic ? null : Self(type), translator.ValueAt(2));
            case PropertyInfo { SetMethod: { IsPublic: true } method }:
                Overloads set = new($"{type.Name}.{member.Name}", [method]);
                return _ => Give(set.Call(isStatic ? null : Self(type), [translator.ValueAt(2)]));
            default:
                return null;
        }
    }

    private int Set(FieldInfo field, object? owner, object? value)
    {
        // A fit of 0 means that no conversion exists; testing it first gives an error that names
        // the field and both types.
        if (ScriptArgument.Fit(value, field.FieldType) == 0)
        {
            throw new LuaScriptException(
                $"{field.Name} is a {field.FieldType.Name}, not {ScriptArgument.Describe(value)}.");
        }

        field.SetValue(owner, ScriptArgument.Convert(value, field.FieldType));
        // A field of an object goes with the object, but a static one would keep the Lua value
        // after its state is gone.
        if (field.IsStatic && value is LuaBase)
        {
            _filledSlots.Add(field);
        }

        return 0;
    }

    /// <summary>
    /// Fails when a script writes a dot for a colon, since the first argument is then not the
    /// object, and also when the handle no longer has a value.
    /// </summary>
    private object Self(Type type) => translator.ValueAt(1) is { } self && type.IsInstanceOfType(self)
        ? self
        : throw new LuaScriptException($"This needs a {type.Name} before a colon; it may also be gone.");

    private int Give(object? value)
    {
        translator.Push(Living(value));
        return 1;
    }

    /// <summary>
    /// Pushes the values in order and returns their number, which tells Lua how many results there
    /// are; an empty array gives none.
    /// </summary>
    private int Give(object?[] values)
    {
        foreach (object? value in values)
        {
            Give(value);
        }

        return values.Length;
    }

    private int Import(LuaStack stack)
    {
        string name = stack.TextAt(1) ?? "";
        return Give(
            new ImportedClass(
                ImportedClass.Find(name) ?? throw new LuaScriptException($"There is no class \"{name}\".")));
    }

    /// <summary>
    /// Arrays have no get_Item, so they are read directly, counting from 0 as in C#. A string key
    /// never gets here: the metatable takes it for a member's name.
    /// </summary>
    private int Item(LuaStack stack)
    {
        object self = Self(typeof(object));
        return self is Array array
            ? Give(array.GetValue(ScriptValue.To<int>(translator.ValueAt(2))))
            : Give(Indexer(self, "get_Item").Call(self, [translator.ValueAt(2)]));
    }

    /// <summary>
    /// For an array, the value is first converted to the element type. Otherwise key and value go
    /// together to set_Item, as arguments 2 and 3.
    /// </summary>
    private int SetItem(LuaStack stack)
    {
        object self = Self(typeof(object));
        if (self is Array array && array.GetType().GetElementType() is { } element)
        {
            array.SetValue(
                ScriptArgument.Convert(translator.ValueAt(3), element), ScriptValue.To<int>(translator.ValueAt(2)));
            return 0;
        }

        return Give(Indexer(self, "set_Item").Call(self, translator.ValuesFrom(2)));
    }

    /// <summary>
    /// Kept by the object's own class and the accessor's name, so reflection runs once for each
    /// pair.
    /// </summary>
    private Overloads Indexer(object self, string name)
        => _indexers.TryGetValue((self.GetType(), name), out Overloads? known)
            ? known
            : _indexers[(self.GetType(), name)] = Methods(self.GetType(), name, isStatic: false);

    /// <summary>
    /// Needs the non-generic ICollection; an object without it, such as a HashSet, raises the error
    /// of Self.
    /// </summary>
    private int Length(LuaStack stack) => Give(((ICollection)Self(typeof(ICollection))).Count);

    /// <summary>
    /// Compares by Equals, so two separate handles to equal values are equal to a script.
    /// </summary>
    private int Equal(LuaStack stack) => Give(Equals(translator.ValueAt(1), translator.ValueAt(2)));

    private int Text(LuaStack stack) => Give(translator.ValueAt(1)?.ToString() ?? "nil");
}
