using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;

namespace RecordGenerator;

/// <summary>Writes what every message record has in common, so that a record's own file is its field table.</summary>
[Generator]
public sealed class RecordGenerator : IIncrementalGenerator
{
    /// <inheritdoc/>
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // The finished text is what the pipeline compares: a record is written again only when its table changed.
        IncrementalValuesProvider<(string Name, string Text)> records = context.SyntaxProvider.CreateSyntaxProvider(
            (node, _) => node is ClassDeclarationSyntax { BaseList: not null } type && type.Members.Any(IsField),
            (found, _) => Write(found.SemanticModel.GetDeclaredSymbol(found.Node)));
        context.RegisterSourceOutput(records, (output, record) =>
        {
            if (record.Text.Length > 0)
            {
                output.AddSource(record.Name, SourceText.From(record.Text, Encoding.UTF8));
            }

        });
    }

    private static bool IsField(MemberDeclarationSyntax member) =>
        member is PropertyDeclarationSyntax { AttributeLists.Count: > 0 }
        && member.Modifiers.Any(SyntaxKind.PartialKeyword);

    private static (string Name, string Text) Write(ISymbol? symbol)
    {
        var type = (INamedTypeSymbol)symbol!;
        var fields = type.GetMembers().OfType<IPropertySymbol>()
            .Where(property => property.IsPartialDefinition)
            .Select(RecordField.Read)
            .OfType<RecordField>()
            .ToList();
        return fields.Count == 0
            ? ("", "")
            : ($"{type.ToDisplayString()}.g.cs", new RecordText(type, fields).ToString());
    }
}
