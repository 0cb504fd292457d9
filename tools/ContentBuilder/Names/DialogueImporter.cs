using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>
/// Holds the scripts of the tutorial's conversation against the texts, pictures and controls that they name. Other XML files
/// go to the next importer.
/// </summary>
public sealed class DialogueImporter(IImporter others) : IImporter
{
    private const string Scripts = "Assets/ZanraGame/Res/Dialogues/";
    private const string Popups = "Assets/ZanraGame/Res/UIResources/Tutorial/";

    private static readonly string[] s_elements =
    [
        .. typeof(DNode).GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Select(field => char.ToUpperInvariant(field.Name[0]) + field.Name[1..]),
    ];

    /// <inheritdoc/>
    public string Version => others.Version;

    /// <inheritdoc/>
    public ImportedAsset Import(SourceFile file, ContentFolder content)
    {
        if (!file.Path.StartsWith(Scripts, StringComparison.Ordinal))
        {
            return others.Import(file, content);
        }

        NameCheck names = new(content);
        List<Mistake> mistakes = [];
        try
        {
            XElement root = XDocument.Parse(content.ReadText(file.Path)!, LoadOptions.SetLineInfo).Root!;
            foreach (XElement part in root.Descendants("Node").Elements())
            {
                Report(part, ProblemOf(part, names, content));
            }

            List<XElement> nodes = [.. root.Descendants("Node")];
            if (nodes.FindAll(IsLastBeforePlay) is not [{ } last] || last == nodes[^1])
            {
                Report(root, "One line has the NodeIndex 1, after which the step is played, and another line follows it.");
            }
        }
        catch (XmlException error)
        {
            mistakes.Add(new Mistake(file.Path, error.LineNumber, error.LinePosition, error.Message));
        }

        return new ImportedAsset(AssetKinds.Text, file.Bytes) { Mistakes = mistakes, Includes = names.Includes };

        void Report(XElement at, string? problem)
        {
            if (problem is not null)
            {
                IXmlLineInfo place = at;
                mistakes.Add(new Mistake(file.Path, place.LineNumber, place.LinePosition, problem));
            }
        }
    }

    private static bool IsLastBeforePlay(XElement node) => node.Element("NodeIndex")?.Value == "1";

    private static string? ProblemOf(XElement part, NameCheck names, ContentFolder content)
    {
        string name = part.Name.LocalName;
        return name switch
        {
            "NodeTitle" or "NodeText" => names.ProblemOf(NameKind.TextKey, part.Value),
            "NodePopup" => content.Paths.Any(path => path.StartsWith($"{Popups}{part.Value}.", StringComparison.Ordinal))
                ? null
                : $"There is no picture \"{part.Value}\" in {Popups}.",
            "NodeElement" => Unknown("control to point at", part.Value, TutorialBehaviour.PointerNames),
            _ => Unknown("element", name, s_elements),
        };
    }

    private static string? Unknown(string what, string name, string[] known)
        => known.Contains(name) ? null : $"There is no {what} \"{name}\".{Spelling.Suggest(name, known)}";
}
