using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Joins folders of small files into the few lists that the game reads, so that every feature can keep its texts,
/// styles and icons in files of its own.
/// </summary>
internal sealed class JoiningProducer : IProducer
{
    private const string Texts = "Texts/";
    private const string Styles = "Interface/Styles/";
    private const string Icons = "Interface/Icons/";

    /// <inheritdoc/>
    public bool Takes(string path) => IsIn(path, Texts) || IsIn(path, Styles) || IsIn(path, Icons);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        yield return JobOf("texts", Texts, LanguageTables.Join);
        yield return JobOf("styles", Styles, sheets => [("Interface/style.txt", LookLists.JoinStyles(sheets))]);
        yield return JobOf("icons", Icons, sets => [("Interface/icons.txt", LookLists.JoinIcons(sets))]);

        Job JobOf(string name, string folder, Func<SourceFile[], IEnumerable<(string Path, string Text)>> join)
        {
            SourceFile[] inputs = [.. files.Where(file => IsIn(file.Path, folder))];
            return new Job(name, inputs, () => Production.Try(made => made.Assets.AddRange(join(inputs).Select(Pack))));
        }
    }

    private static bool IsIn(string path, string folder) => path.StartsWith(folder, StringComparison.Ordinal);

    private static BundleItem Pack((string Path, string Text) list)
        => new(list.Path, AssetKinds.Text, Encoding.UTF8.GetBytes(list.Text));
}
