using System.Globalization;
using System.Reflection;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>A column as the field of the row declares it.</summary>
internal sealed class TableColumn(FieldInfo member, int cell)
{
    private readonly char[] _separators = member.GetCustomAttribute<ListAttribute>()?.Separators.ToCharArray() ?? [];

    public string Name => member.Name;

    public int Cell => cell;

    public Attribute[] Rules { get; } = [.. member.GetCustomAttributes()];

    public bool IsKey => member.IsDefined(typeof(KeyAttribute));

    public IEnumerable<string> Needs => Rules.OfType<NeedsAttribute>().SelectMany(needs => needs.Values);

    /// <summary>
    /// The cell's value as text, the same text for the same value. A cell that does not fit is an error.
    /// </summary>
    public string Read(TableReader reader) => member.FieldType == typeof(string) ? reader.Text(cell, Name)
        : member.FieldType == typeof(int) ? reader.Int(cell, Name).ToString(CultureInfo.InvariantCulture)
        : member.FieldType == typeof(float) ? reader.Float(cell, Name).ToString(CultureInfo.InvariantCulture)
        : reader.Bool(cell, Name).ToString();

    /// <summary>The single values in a cell: one, unless it is a list.</summary>
    public string[] Split(string value)
        => _separators.Length == 0 ? [value] : value.Split(_separators, StringSplitOptions.RemoveEmptyEntries);
}
