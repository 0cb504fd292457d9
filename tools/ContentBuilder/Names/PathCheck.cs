using System.Reflection;

namespace Sideline.ContentBuilder;

/// <summary>
/// Proves that every template, prefab and scene exists whose path stands in the game's code. It makes no asset.
/// </summary>
internal sealed class PathCheck(Assembly game) : IProducer
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
        | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <inheritdoc/>
    public string Version => $"{game.ManifestModule.ModuleVersionId}";

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path) => path.StartsWith("assets/", StringComparison.OrdinalIgnoreCase)
        && Path.GetExtension(path) is ".template" or ".prefab" or ".scene";

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) =>
        [new Job("paths", [.. files], () => Production.Try(made => made.Mistakes.AddRange(Check(files))))];

    private static IEnumerable<string> TextsOf(MethodBase method) => Instruction.AllOf(method)
        .Where(step => step.Code.OperandType == System.Reflection.Emit.OperandType.InlineString)
        .Select(step => method.Module.ResolveString(step.Token));

    private IEnumerable<Mistake> Check(IReadOnlyList<SourceFile> files)
    {
        HashSet<string> known = new(files.Select(file => file.Path), StringComparer.OrdinalIgnoreCase);
        return
            from type in game.GetTypes()
            from method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))
            from path in TextsOf(method)
            where Reads(path) && !path.Contains('{') && !known.Contains(path)
            select new Mistake(
                path, 1, 1, $"The code of {type.Name} names this file, which is missing.{Spelling.Suggest(path, known)}");
    }
}
