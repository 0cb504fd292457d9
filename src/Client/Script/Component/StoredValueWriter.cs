/*
 * Flattens a dictionary of named values into lists of objects, floats, texts and integers, which
 * replace the target's arrays once all values are written. For each value WriteAll puts down the
 * name, WriteCode the type and Write the content. StoredValueReader takes the entries back in the
 * same order without any separators, so a change to what is written here needs its match there.
 */
using System.Numerics;
using Sideline;

/// <summary>Spreads named values over the four plain arrays of a <see cref="LuaTarget"/>.</summary>
internal sealed class StoredValueWriter
{
    /// <summary>
    /// The lists are not emptied after a pass, so each WriteAll needs a new writer.
    /// </summary>
    private readonly List<object?> _objects = [];
    private readonly List<float> _floats = [];
    private readonly List<string?> _texts = [];
    private readonly List<int> _integers = [];

    /// <summary>Whether values of a type are stored by reference: objects, components and assets.</summary>
    public static bool IsEngineObject(Type type)
        => type.IsAssignableTo(typeof(Destroyable)) || type.IsAssignableTo(typeof(IAsset));

    public void WriteAll(Dictionary<string, object?> values, LuaTarget into)
    {
        foreach ((string name, object? value) in values)
        {
            // A null has no type to derive a code from, so its name is left out and will be
            // missing when the values are read.
            if (value is null)
            {
                continue;
            }

            _texts.Add(name);
            if (value is Array array && array.GetType().GetElementType() is { } item)
            {
                _integers.Add(LuaTarget.SupportArrayIndex);
                WriteCode(item, namesObjects: true);
                _integers.Add(array.Length);
                foreach (object? element in array)
                {
                    Write(element, item);
                }
            }
            else
            {
                WriteCode(value.GetType(), namesObjects: false);
                Write(value, value.GetType());
            }
        }

        (into.storedObjects, into.storedSingle) = ([.. _objects], [.. _floats]);
        (into.storedStrings, into.storedIndex) = ([.. _texts], [.. _integers]);
    }

    /// <summary>
    /// A single object is read back by reference alone, but an array of objects also needs its item
    /// type's name, because the reader creates an array of that type.
    /// </summary>
    private void WriteCode(Type type, bool namesObjects)
    {
        bool isObject = IsEngineObject(type);
        _integers.Add(type.IsEnum ? LuaTarget.SupportEnumIndex
            : isObject ? LuaTarget.SupportEngineObjectIndex
            : Array.IndexOf(LuaTarget.SupportTypes, type));
        if (type.IsEnum || (isObject && namesObjects))
        {
            _texts.Add(type.FullName);
        }
    }

    private void Write(object? value, Type type)
    {
        // Objects and texts are chosen by the declared type, not the value, so that a null in an
        // array still takes up its place.
        if (IsEngineObject(type))
        {
            _objects.Add(value);
        }
        else if (type == typeof(string))
        {
            _texts.Add(value as string);
        }
        else if (value is bool or Enum)
        {
            // Neither kind has a list of its own: the reader takes any integer but 0 as true, and
            // turns an enumeration's number back by its type.
            _integers.Add(ScriptValue.To<int>(value));
        }
        else
        {
            // The number and order of floats must match Read: a Vector3 takes three, a Bounds six
            // in pairs of centre and size for each axis.
            _floats.AddRange(value switch
            {
                float number => [number],
                Vector2 v => [v.X, v.Y],
                Vector3 v => [v.X, v.Y, v.Z],
                Vector4 v => [v.X, v.Y, v.Z, v.W],
                Color colour => [colour.Red, colour.Green, colour.Blue, colour.Alpha],
                Box box => [box.X, box.Y, box.W, box.H],
                Bounds(Vector3 centre, Vector3 size) => [centre.X, size.X, centre.Y, size.Y, centre.Z, size.Z],
                _ => Array.Empty<float>(),
            });
        }
    }
}
