using System.Reflection;
using System.Text.RegularExpressions;
using Sideline.Trees;

namespace Sideline.ContentBuilder;

/// <summary>
/// Checks every name in a behaviour tree against the class of its agent. Other XML files are taken as they are.
/// </summary>
public sealed partial class TreeImporter(Assembly game) : IImporter
{
    private readonly Dictionary<string, Type> _agents
        = game.GetTypes().Where(type => type.IsSubclassOf(typeof(Agent))).ToDictionary(type => type.Name);

    /// <summary>Changes with the game's code, because a renamed method breaks trees that did not change.</summary>
    public string Version { get; } = game.ManifestModule.ModuleVersionId.ToString();

    /// <inheritdoc/>
    public ImportedAsset Import(SourceFile file, ContentFolder content)
    {
        ImportedAsset asset = new(AssetKinds.Text, file.Bytes);
        if (!file.Path.StartsWith(Zanra.AITrees.Folder, StringComparison.Ordinal))
        {
            return asset;
        }

        string named = AgentName().Match(content.ReadText(file.Path) ?? "").Groups[1].Value;
        if (!_agents.TryGetValue(named, out Type? agent))
        {
            string text =
                $"A tree begins with <Tree Agent=\"...\"> and names one of: {string.Join(", ", _agents.Keys)}.";
            return asset with { Mistakes = [new Mistake(file.Path, 1, 1, text)] };
        }

        HashSet<string> read = [];
        BehaviourReader reader = new(agent, tree =>
        {
            read.Add(Zanra.AITrees.PathOf(tree));
            return content.ReadText(Zanra.AITrees.PathOf(tree));
        });
        string name = Path.GetFileNameWithoutExtension(file.Path);
        reader.Check(name);

        // The trees that this one uses report their own mistakes.
        return asset with
        {
            Mistakes = [.. reader.Mistakes.Where(mistake => mistake.File == name)
                .Select(mistake => mistake with { File = file.Path })],
            Includes = read,
        };
    }

    [GeneratedRegex("<Tree Agent=\"(\\w+)\"")]
    private static partial Regex AgentName();
}
