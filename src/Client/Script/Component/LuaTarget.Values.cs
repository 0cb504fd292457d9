using System.Numerics;
using Sideline;

/// <content>The values that a script finds in its field "args", and how a script declares them for tools.</content>
public sealed partial class LuaTarget
{
    public const int SupportEngineObjectIndex = 998;
    public const int SupportEnumIndex = 999;
    public const int SupportArrayIndex = 1111;

    /// <summary>The plain types that a value can have. A type's place here is its code in stored values.</summary>
    public static readonly Type[] SupportTypes =
    [
        typeof(float), typeof(bool), typeof(string), typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Color),
        typeof(Box), typeof(Bounds),
    ];

    /// <summary>
    /// The values as a template names them. Every load stores them anew, so that copies have them too.
    /// </summary>
    public LuaArgument[] values = [];

    public object?[] storedObjects = [];
    public float[] storedSingle = [];
    public string?[] storedStrings = [];
    public int[] storedIndex = [];

    /// <summary>The stored values by name; none at all when they cannot be read.</summary>
    public Dictionary<string, object?> valueMap
    {
        get
        {
            try
            {
                return new StoredValueReader(this).ReadAll();
            }
            catch (Exception error) when (error is IndexOutOfRangeException or ArgumentException
                or InvalidCastException)
            {
                Log.Error("Error Loading Values in " + luaFileName);
                return [];
            }
        }

        set => new StoredValueWriter().WriteAll(value, this);
    }

    /// <summary>The type of a name in stored values or in a declaration, or none.</summary>
    public static Type? GetTypeInternal(string? name) => name switch
    {
        null or "" => null,
        "Number" => typeof(float),
        "String" => typeof(string),
        "Boolean" => typeof(bool),
        _ => ImportedClass.Find(name) ?? Array.Find(SupportTypes, type => type.Name == name),
    };

    /// <summary>
    /// Reads what lies on top of a state's stack: a plain value as itself, a table such as
    /// <c>{ "Number", min = 0, max = 10 }</c> as the type that it declares.
    /// </summary>
    public static object? GetLuaValue(LuaState state, out List<Descriptor> descriptors)
    {
        descriptors = [];
        return state.Translator.ValueAt(-1) switch
        {
            double number => (float)number,
            LuaTable declaration => Declared(declaration, descriptors),
            LuaFunction => null,
            { } other => other,
            null => null,
        };
    }

    private static Type? Declared(LuaTable declaration, List<Descriptor> descriptors)
    {
        const string ArrayEnding = "[]";
        string name = declaration[1] as string ?? "";
        if (name == "Array")
        {
            if (declaration["style"] is string style)
            {
                descriptors.Add(new StyleDescriptor(style));
            }

            return GetTypeInternal(declaration[2] as string)?.MakeArrayType();
        }

        if (name.EndsWith(ArrayEnding, StringComparison.Ordinal))
        {
            return GetTypeInternal(name[..^ArrayEnding.Length])?.MakeArrayType();
        }

        Type? type = GetTypeInternal(name);
        if (type == typeof(float) && declaration["min"] is double min && declaration["max"] is double max)
        {
            descriptors.Add(new MinMaxDescriptor((float)min, (float)max));
        }

        return type;
    }

    /// <summary>Something that a declaration says of a value beside its type.</summary>
    public abstract record Descriptor;

    public sealed record MinMaxDescriptor(float min, float max) : Descriptor;

    public sealed record StyleDescriptor(string style) : Descriptor;

    public sealed record OrderDescriptor(int order) : Descriptor;

    public sealed record TooltipsDescriptor(string tooltips) : Descriptor;
}
