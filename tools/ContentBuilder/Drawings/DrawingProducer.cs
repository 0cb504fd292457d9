using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Turns lists of drawings into an asset each. A list says with "folder" where its drawings belong; then each line has
/// a name and the parts. "pressable" gives a second drawing, NAME_pressed, for when a finger is on it.
/// </summary>
internal sealed class DrawingProducer : IProducer
{
    private const string Home = "Drawings/";
    private const string Pressable = "pressable";

    /// <inheritdoc/>
    public bool Takes(string path) => IsList(path);

    /// <summary>Whether a file is a list of drawings.</summary>
    public static bool IsList(string path) => path.StartsWith(Home, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
        => files.Select(file
            => new Job($"drawings-{Path.GetFileNameWithoutExtension(file.Path)}", [file],
                () => Production.Try(made => Read(file, made))));

    private static void Read(SourceFile file, Production made)
    {
        string folder = "";
        foreach (TextLine line in TextLine.ReadAll(file))
        {
            if (line.Key == "folder")
            {
                folder = line.Word(1);
                continue;
            }

            string parts = string.Join(
                ' ', Enumerable.Range(1, line.Count - 1).Select(line.Word).Where(word => word != Pressable));
            Add(made, line, folder + line.Key, parts);
            if (line.Has(Pressable))
            {
                Add(made, line, $"{folder}{line.Key}_pressed", parts + " pressed");
            }
        }
    }

    private static void Add(Production made, TextLine line, string path, string parts)
    {
        try
        {
            Drawing.Read(path, parts);
        }
        catch (FormatException error)
        {
            throw line.Error(error.Message);
        }

        string full = Path.HasExtension(path) ? path : path + ".drawing";
        made.Assets.Add(new BundleItem(full, Drawing.AssetKind, Encoding.UTF8.GetBytes(parts)));
    }
}
