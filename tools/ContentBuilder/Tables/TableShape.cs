using System.Reflection;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>A table as its class declares it.</summary>
internal sealed class TableShape
{
    public TableShape(Type table)
    {
        TableAttribute declaration = table.GetCustomAttribute<TableAttribute>()!;
        Path = declaration.Path;
        IsVertical = declaration.Vertical;
        int cell = 0;
        foreach (FieldInfo field in table.GetNestedType("Row")!.GetFields())
        {
            cell = field.GetCustomAttribute<CellAttribute>()?.Index ?? cell;
            Columns.Add(new TableColumn(field, cell++));
        }
    }

    public string Path { get; }

    public bool IsVertical { get; }

    public List<TableColumn> Columns { get; } = [];

    public TableReader Read(string text)
        => IsVertical ? new VerticalTableReader(Path, text) : new TableReader(Path, text);

    /// <summary>
    /// The names of all rows in a file. Whatever is wrong there is said when that file itself is checked.
    /// </summary>
    public HashSet<string> KeysIn(string text)
    {
        TableColumn key = Columns.Find(column => column.IsKey)
            ?? throw new InvalidOperationException($"{Path} has no column marked as its key.");
        HashSet<string> keys = [];
        TableReader reader = Read(text);
        try
        {
            while (reader.Next())
            {
                keys.Add(key.Read(reader));
            }
        }
        catch (TableException)
        {
            return keys;
        }

        return keys;
    }
}
