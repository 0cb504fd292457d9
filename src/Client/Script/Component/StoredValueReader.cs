/*
 * Rebuilds a dictionary of named values from flat arrays of objects, floats, texts and integers.
 * ReadAll takes a name and a type code for each value, then Read or ReadArray takes as many
 * entries as that type needs. They share four cursors that only move forward, so every read must
 * come in the order in which StoredValueWriter wrote, and an instance is good for one pass.
 */
using System.Numerics;
using Sideline;

/// <summary>Gathers named values out of the four plain arrays of a <see cref="LuaTarget"/>.</summary>
internal sealed class StoredValueReader(LuaTarget stored)
{
    private int _object;
    private int _float;
    private int _text;
    private int _integer;

    /// <summary>Throws when a code is unknown or an array ends too soon.</summary>
    public Dictionary<string, object?> ReadAll()
    {
        Dictionary<string, object?> values = [];
        // Each value has at least its name among the texts, so when these run out, no value is
        // left.
        while (_text < stored.storedStrings.Length)
        {
            string name = Text() ?? "";
            int code = Integer();
            values[name] = code switch
            {
                LuaTarget.SupportEngineObjectIndex => Read(typeof(Destroyable)),
                LuaTarget.SupportArrayIndex => ReadArray(),
                _ => Read(TypeOf(code)),
            };
        }

        return values;
    }

    private string? Text() => stored.storedStrings[_text++];

    private int Integer() => stored.storedIndex[_integer++];

    private float Number() => stored.storedSingle[_float++];

    /// <summary>
    /// An enumeration, or the item type of an array of objects, has its name as the next text.
    /// Other codes are places in SupportTypes, and one outside it throws.
    /// </summary>
    private Type? TypeOf(int code) => code is LuaTarget.SupportEngineObjectIndex or LuaTarget.SupportEnumIndex
        ? LuaTarget.GetTypeInternal(Text())
        : LuaTarget.SupportTypes[code];

    private Array ReadArray()
    {
        // The item type comes before the length: three strings have the integers 1111, 2, 3, where
        // 2 is the place of string in SupportTypes.
        Type item = TypeOf(Integer()) ?? throw new ArgumentException("The type of an array's items is unknown.");
        Array array = Array.CreateInstance(item, Integer());
        for (int i = 0; i < array.Length; i++)
        {
            array.SetValue(Read(item), i);
        }

        return array;
    }

    private object? Read(Type? type)
    {
        if (type is null || type.IsEnum)
        {
            // An enumeration that no longer exists has stored its number all the same.
            int number = Integer();
            // The number is used up even if it is dropped, or later integers would go to the wrong
            // values.
            return type is null ? null : Enum.ToObject(type, number);
        }

        return StoredValueWriter.IsEngineObject(type) ? stored.storedObjects[_object++]
            : type == typeof(float) ? Number()
            : type == typeof(bool) ? Integer() != 0
            : type == typeof(string) ? Text()
            : type == typeof(Vector2) ? new Vector2(Number(), Number())
            : type == typeof(Vector3) ? new Vector3(Number(), Number(), Number())
            : type == typeof(Vector4) ? new Vector4(Number(), Number(), Number(), Number())
            : type == typeof(Color) ? new Color(Number(), Number(), Number(), Number())
            : type == typeof(Box) ? new Box(Number(), Number(), Number(), Number())
            : type == typeof(Bounds) ? ReadBounds()
            : null;
    }

    private Bounds ReadBounds()
    {
        // Centre and size alternate by axis: 1, 4, 2, 5, 3, 6 gives the centre (1, 2, 3) and the
        // size (4, 5, 6).
        Vector2 x = new(Number(), Number());
        Vector2 y = new(Number(), Number());
        Vector2 z = new(Number(), Number());
        return new Bounds(new Vector3(x.X, y.X, z.X), new Vector3(x.Y, y.Y, z.Y));
    }
}
