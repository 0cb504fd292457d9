using System.Xml;
using System.Xml.Linq;
using Sideline;

/// <summary>What is said before and after one play of the tutorial, line by line.</summary>
public sealed class Dialogue
{
    /// <summary>The lines in the order of the file; none if it has no place for them.</summary>
    public List<DNode>? nodes;

    public string? fileName;

    /// <summary>The line that was handed out last.</summary>
    public DNode? currentNode;

    /// <summary>The place of the next line.</summary>
    public int position;

    /// <summary>Reads a script; none if it is not one.</summary>
    public static Dialogue? LoadDialogue(TextAsset textAsset)
    {
        try
        {
            return XDocument.Parse(textAsset.Text).Root is { } root && root.Name == nameof(Dialogue) ? Read(root) : null;
        }
        catch (Exception error) when (error is XmlException or FormatException or OverflowException)
        {
            Log.Error($"The conversation {textAsset.Name} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>The next line, or none after the last.</summary>
    public DNode? ProgressDialogue()
    {
        if (nodes is null || position >= nodes.Count)
        {
            return null;
        }

        return currentNode = nodes[position++];
    }

    private static Dialogue Read(XElement root) => new()
    {
        nodes = root.Element("Nodes")?.Elements("Node").Select(ReadNode).ToList(),
        fileName = (string?)root.Element(nameof(fileName)),
    };

    private static DNode ReadNode(XElement node) => new()
    {
        nodeIndex = (int?)node.Element("NodeIndex") ?? 0,
        nodeTitle = (string?)node.Element("NodeTitle"),
        nodeTitleColor = (string?)node.Element("NodeTitleColor"),
        nodeText = (string?)node.Element("NodeText"),
        nodeTextColor = (string?)node.Element("NodeTextColor"),
        nodeImage = (string?)node.Element("NodeImage"),
        nodePosition = (string?)node.Element("NodePosition"),
        nodePopup = (string?)node.Element("NodePopup"),
        nodeElement = (string?)node.Element("NodeElement"),
        nodeStep = (string?)node.Element("NodeStep"),
        nodeProgress = (string?)node.Element("NodeProgress"),
        nodeLocation = (string?)node.Element("NodeLocation"),
        nodeActiveObject = [.. node.Elements("NodeActiveObject").Select(name => name.Value)],
    };
}
