using Microsoft.CodeAnalysis;

namespace Sideline.TableGenerator;

/// <summary>One field of a table's row.</summary>
internal sealed class Column(string name, string type, string reader, int cell)
{
    public string Name => name;

    public string Type => type;

    /// <summary>The operation that reads such a cell.</summary>
    public string Reader => reader;

    /// <summary>The cell that it stands in, counted from 0.</summary>
    public int Cell => cell;

    public static string? ReaderOf(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_Int32 => "Int",
        SpecialType.System_Single => "Float",
        SpecialType.System_Boolean => "Bool",
        SpecialType.System_String => "Text",
        _ => null,
    };
}
