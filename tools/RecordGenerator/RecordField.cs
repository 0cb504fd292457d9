using System.Linq;
using Microsoft.CodeAnalysis;

namespace RecordGenerator;

/// <summary>One row of a record's field table, with the pieces of code that its type decides.</summary>
internal sealed class RecordField
{
    private const int Varint = 0;
    private const int LengthDelimited = 2;
    private const int Fixed32 = 5;

    private static readonly SymbolDisplayFormat s_typeName = SymbolDisplayFormat.FullyQualifiedFormat
        .AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    private readonly ITypeSymbol _element;

    private RecordField(IPropertySymbol property, AttributeData attribute)
    {
        Name = property.Name;
        Type = property.Type.ToDisplayString(s_typeName);
        IsReadOnly = property.SetMethod == null;
        IsRepeated = attribute.AttributeClass!.Name == "RepeatedAttribute";
        IsOptional = attribute.AttributeClass.Name == "OptionalAttribute";
        IsNullable = property.NullableAnnotation == NullableAnnotation.Annotated;
        Tag = (int)attribute.ConstructorArguments[0].Value!;
        Copying = attribute.NamedArguments.Where(argument => argument.Key == "Copying")
            .Select(argument => (int)argument.Value.Value!).FirstOrDefault();
        _element = IsRepeated ? ((INamedTypeSymbol)property.Type).TypeArguments[0] : property.Type;
    }

    public string Name { get; }
    public string Type { get; }
    public int Tag { get; }
    public bool IsReadOnly { get; }
    public bool IsRepeated { get; }
    public bool IsOptional { get; }
    public bool IsNullable { get; }

    /// <summary>The value of the property's Copying: 0 copies in full, 1 shares, 2 leaves out.</summary>
    public int Copying { get; }

    public bool IsText => _element.SpecialType == SpecialType.System_String;
    public bool IsRecord => _element.TypeKind == TypeKind.Class && !IsText;
    private bool IsEnumeration => _element.TypeKind == TypeKind.Enum;

    /// <summary>What stands before the value on the wire: the tag and the kind of encoding.</summary>
    public int Key => Tag << 3 | (
        IsText || IsRecord ? LengthDelimited :
        _element.SpecialType == SpecialType.System_Single ? Fixed32 :
        Varint);

    /// <summary>The property's row, or null for a partial property that does not travel.</summary>
    public static RecordField? Read(IPropertySymbol property)
    {
        AttributeData? attribute = property.GetAttributes().FirstOrDefault(
            found => found.AttributeClass!.Name is "RequiredAttribute" or "OptionalAttribute" or "RepeatedAttribute");
        return attribute == null ? null : new RecordField(property, attribute);
    }

    /// <summary>The expression that hands one value to the writer.</summary>
    public string Written(string value) => IsEnumeration ? $"(int){value}" : value;

    /// <summary>The expression that takes one value from the reader.</summary>
    public string ReadValue()
    {
        string element = _element.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(s_typeName);
        if (IsRecord)
        {
            return $"reader.ReadRecord(new {element}())";
        }

        if (IsEnumeration)
        {
            return $"({element})reader.ReadInt32()";
        }

        return $"reader.Read{_element.SpecialType.ToString().Substring("System_".Length)}()";
    }

    /// <summary>The condition under which an optional field differs from its default.</summary>
    public string DiffersFromDefault() =>
        IsRecord ? $"{Name} != null" :
        IsText ? $"!string.IsNullOrEmpty({Name})" :
        _element.SpecialType == SpecialType.System_Boolean ? Name :
        $"{Name} != 0";
}
