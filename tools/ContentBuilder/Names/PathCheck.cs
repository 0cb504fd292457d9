namespace Sideline.ContentBuilder;

/// <summary>
/// Proves that every template, prefab and scene exists whose path stands in the game's code. It makes no asset.
/// </summary>
internal sealed class PathCheck(IEnumerable<CodeText> texts) : IProducer
{
    private readonly CodeText[] _paths = [.. texts.Where(text => IsScene(text.Text) && !text.Text.Contains('{'))];

    /// <inheritdoc/>
    public string Version => string.Join(' ', _paths.Select(path => path.Text).Distinct().Order());

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path) => IsScene(path);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) =>
        [new Job("paths", [.. files], () => Production.Try(made => made.Mistakes.AddRange(Check(files))))];

    private static bool IsScene(string path) => path.StartsWith("assets/", StringComparison.OrdinalIgnoreCase)
        && Path.GetExtension(path) is ".template" or ".prefab" or ".scene";

    private IEnumerable<Mistake> Check(IReadOnlyList<SourceFile> files)
    {
        HashSet<string> known = new(files.Select(file => file.Path), StringComparer.OrdinalIgnoreCase);
        return _paths.Where(path => !known.Contains(path.Text))
            .Select(path => path.Wrong($"There is no file \"{path.Text}\".{Spelling.Suggest(path.Text, known)}"));
    }
}
