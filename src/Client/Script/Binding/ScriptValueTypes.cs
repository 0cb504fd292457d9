using System.Numerics;
using Sideline;

/// <summary>
/// Vectors, colours and their like, which scripts have as tables of their own making: each kind is a global with a
/// function New that takes the parts and a function Get that gives them, and it is the metatable of its values.
/// </summary>
internal sealed class ScriptValueTypes(LuaState state)
{
    private static readonly Shape[] s_shapes =
    [
        Of<Vector2>("Vector2", v => [v.X, v.Y], p => new(N(p[0]), N(p[1]))),
        Of<Vector3>("Vector3", v => [v.X, v.Y, v.Z], p => new(N(p[0]), N(p[1]), N(p[2]))),
        Of<Vector4>("Vector4", v => [v.X, v.Y, v.Z, v.W], p => new(N(p[0]), N(p[1]), N(p[2]), N(p[3]))),
        Of<Quaternion>("Quaternion", q => [q.X, q.Y, q.Z, q.W], p => new(N(p[0]), N(p[1]), N(p[2]), N(p[3]))),
        Of<Color>("Color", c => [c.Red, c.Green, c.Blue, c.Alpha], p => new(N(p[0]), N(p[1]), N(p[2]), N(p[3]))),
        Of<HalfLine>("Ray", ray => [ray.Origin, ray.Direction], p => new(V(p[0]), V(p[1]))),
        Of<Bounds>("Bounds", box => [box.Centre, box.Size], p => new(V(p[0]), V(p[1]))),
    ];

    private readonly Dictionary<Type, Kind> _byType = [];
    private readonly Dictionary<nint, Kind> _byMetatable = [];

    /// <summary>Looks up the kinds that the scripts define. The others cross as handles.</summary>
    public void Bind()
    {
        foreach (Shape shape in s_shapes)
        {
            if (state.Find(shape.Name) is LuaTable table && table["New"] is LuaFunction make
                && table["Get"] is LuaFunction get)
            {
                table.Push(state.L);
                _byType[shape.Type] = _byMetatable[state.L.IdentityAt(-1)] = new Kind(shape, table, make, get);
                state.L.Pop();
            }
        }
    }

    public bool TryPush(object value)
    {
        if (!_byType.TryGetValue(value.GetType(), out Kind? kind))
        {
            return false;
        }

        int handler = kind.New.BeginPCall();
        object[] parts = kind.Shape.Split(value);
        foreach (object part in parts)
        {
            state.Push(part);
        }

        kind.New.PCall(handler, parts.Length);
        state.Restore(handler + 1);
        state.L.Remove(handler);
        return true;
    }

    /// <summary>The value that the table at a place stands for, or none when it is an ordinary table.</summary>
    public object? ValueAt(int place)
    {
        LuaStack stack = state.L;
        int table = place > 0 ? place : stack.Top + place + 1;
        if (!stack.TryPushMetatable(table))
        {
            return null;
        }

        Kind? kind = _byMetatable.GetValueOrDefault(stack.IdentityAt(-1));
        stack.Pop();
        if (kind is null)
        {
            return null;
        }

        int handler = kind.Get.BeginPCall();
        stack.PushCopy(table);
        kind.Get.PCall(handler, 1);
        object?[] parts = state.Translator.ValuesFrom(handler + 1);
        kind.Get.EndPCall(handler);
        return kind.Shape.Join(parts);
    }

    private static float N(object? part) => ScriptValue.To<float>(part);

    private static Vector3 V(object? part) => ScriptValue.To<Vector3>(part);

    private static Shape Of<T>(string name, Func<T, object[]> split, Func<object?[], T> join)
        where T : struct
        => new(name, typeof(T), value => split((T)value), parts => join(parts));

    private sealed record Shape(string Name, Type Type, Func<object, object[]> Split, Func<object?[], object> Join);

    private sealed record Kind(Shape Shape, LuaTable Metatable, LuaFunction New, LuaFunction Get);
}
