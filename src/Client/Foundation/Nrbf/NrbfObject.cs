/// <summary>
/// An object for <see cref="NrbfWriter"/>: its members in their stored order. All objects of a class have the same.
/// One that is a member twice is stored once.
/// </summary>
public sealed class NrbfObject(NrbfType type)
{
    public NrbfType Type => type;

    /// <summary>
    /// Each with its declared type: a <see cref="NrbfType"/>, or the program's own for what is plain.
    /// </summary>
    internal List<(string Name, object Declared, object? Value)> Members { get; } = [];

    /// <summary>A generic list of objects.</summary>
    public static NrbfObject ListOf(NrbfType item, IReadOnlyList<NrbfObject?> items) => new NrbfObject(item.ListType)
        .With("_items", item.ArrayType, new NrbfArray(item, items))
        .With("_size", items.Count)
        .With("_version", 0);

    /// <summary>Adds a number, a boolean, a date, a text, or an array of numbers, booleans or dates.</summary>
    public NrbfObject With<T>(string name, T value)
    {
        Members.Add((name, typeof(T), value));
        return this;
    }

    /// <summary>Adds a <see cref="NrbfObject"/>, a <see cref="NrbfArray"/> or none.</summary>
    public NrbfObject With(string name, NrbfType declared, object? value)
    {
        Members.Add((name, declared, value));
        return this;
    }
}
