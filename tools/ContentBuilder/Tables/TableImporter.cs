using System.Reflection;
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>
/// Checks the game's data tables against the classes that read them, so that a wrong cell is a build error and not a
/// match that ends in the middle. Other files of comma-separated values are taken as they are.
/// </summary>
public sealed class TableImporter : IImporter
{
    private readonly Dictionary<string, TableShape> _tables = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Learns every table of some assemblies.</summary>
    public TableImporter(params Assembly[] assemblies)
    {
        Version = string.Join(',', assemblies.Select(assembly => assembly.ManifestModule.ModuleVersionId));
        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsDefined(typeof(TableAttribute))))
        {
            TableShape table = new(type);
            _tables.Add(table.Path, table);
        }
    }

    /// <summary>Changes with the game's code, because a new column breaks a file that did not change.</summary>
    public string Version { get; }

    /// <inheritdoc/>
    public ImportedAsset Import(SourceFile file, ContentFolder content)
    {
        ImportedAsset asset = new(AssetKinds.Text, file.Bytes);
        if (!_tables.TryGetValue(file.Path, out TableShape? table))
        {
            return asset;
        }

        TableRules rules = new(content);
        TableCheck check = new(table, file.Path, rules);
        check.Run(content.ReadText(file.Path)!);
        return asset with { Mistakes = check.Mistakes, Includes = rules.Includes };
    }
}
