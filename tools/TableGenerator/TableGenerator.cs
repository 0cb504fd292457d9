/*
 * Finds the classes that bear the table attribute and generates a source file for each. Write
 * turns the public instance fields of the nested Row into columns and has TableWriter make the
 * text, or stops at the first mistake. Either outcome travels as a Written value, which the output
 * step turns into a file or a build error. Written compares by its strings, so an unchanged table
 * is not output again.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Threading;
using Microsoft.CodeAnalysis;

namespace Sideline.TableGenerator;

/// <summary>
/// Writes the loading and the lookups of every class marked as a table, from the fields of its <c>Row</c>. What
/// tables have in common stands in ordinary classes of the game; this adds only what bears a column's name.
/// </summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    private const string Attribute = "Tables.TableAttribute";

    private static readonly DiagnosticDescriptor s_badColumn = new(
        "TABLE1", "A table cannot read this column", "{0}", "Tables", DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    /// <inheritdoc/>
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValuesProvider<Written> tables = context.SyntaxProvider.ForAttributeWithMetadataName(
            Attribute, static (_, _) => true, static (table, stop) => Write(table, stop));
        context.RegisterSourceOutput(tables, static (output, table) =>
        {
            if (table.Mistake is { } mistake)
            {
                // The message has to name the table and field itself, since no location goes with
                // it.
                output.ReportDiagnostic(Diagnostic.Create(s_badColumn, Location.None, mistake));
            }
            else
            {
                output.AddSource(table.Name + ".g.cs", table.Source);
            }
        });
    }

    // The whole text is made here: two texts compare fast, and nothing of the compilation is held on to.
    private static Written Write(GeneratorAttributeSyntaxContext context, CancellationToken stop)
    {
        INamedTypeSymbol table = (INamedTypeSymbol)context.TargetSymbol;
        // This is only called for classes that bear the attribute, so there is a first one.
        AttributeData declaration = context.Attributes[0];
        List<Column> columns = [];
        foreach (IFieldSymbol field in table.GetTypeMembers("Row").SelectMany(row => row.GetMembers())
            .OfType<IFieldSymbol>())
        {
            stop.ThrowIfCancellationRequested();
            // A field skipped here takes no cell, so it does not shift the columns after it.
            if (field.IsStatic || field.DeclaredAccessibility != Accessibility.Public)
            {
                continue;
            }

            if (Column.ReaderOf(field.Type) is not { } reader)
            {
                return Written.Wrong($"{table.Name}.Row.{field.Name} is neither int, float, bool nor string.");
            }

            AttributeData? cell = field.GetAttributes()
                .FirstOrDefault(attribute => attribute.AttributeClass?.Name == "CellAttribute");
            // Without a CellAttribute a field stands one cell after the column before it, or in
            // cell 0 if it is the first. Three fields of which only the second is marked, with 5,
            // get cells 0, 5 and 6.
            int index = cell is null
                ? columns.Count == 0 ? 0 : columns[columns.Count - 1].Cell + 1
                : (int)cell.ConstructorArguments[0].Value!;
            columns.Add(new Column(field.Name, field.Type.ToDisplayString(), reader, index));
        }

        // A missing Row ends here too, because the loop then finds no fields.
        return columns.Count == 0
            ? Written.Wrong($"{table.Name} declares no Row with public fields.")
            : new Written(table.Name, new TableWriter(table, columns, declaration).Write(), null);
    }

    private readonly struct Written(string name, string source, string? mistake) : System.IEquatable<Written>
    {
        public string Name => name;

        public string Source => source;

        public string? Mistake => mistake;

        public static Written Wrong(string mistake) => new("", "", mistake);

        public bool Equals(Written other) => Name == other.Name && Source == other.Source && Mistake == other.Mistake;

        public override bool Equals(object? other) => other is Written written && Equals(written);

        /// <summary>
        /// Equal values have equal sources, so this agrees with Equals; mistakes share one hash and
        /// are told apart there.
        /// </summary>
        public override int GetHashCode() => Source.GetHashCode();
    }
}
