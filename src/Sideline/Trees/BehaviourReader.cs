using System.Xml;
using System.Xml.Linq;

namespace Sideline.Trees;

/// <summary>
/// Reads the XML of a tree into nodes for one agent, and checks every name in it against the agent's class.
/// </summary>
/// <param name="agent">The class of the agent.</param>
/// <param name="workspace">Finds the text of a tree by its name.</param>
public sealed class BehaviourReader(Type agent, Func<string, string?> workspace)
{
    private static readonly Dictionary<string, string[]> s_attributes = new()
    {
        ["Tree"] = ["Agent"],
        ["Sequence"] = [],
        ["Selector"] = [],
        ["Parallel"] = ["While"],
        ["Loop"] = ["While", "Seconds"],
        ["If"] = ["Test"],
        ["Chance"] = ["Percent"],
        ["Wait"] = ["Seconds", "While"],
        ["Set"] = ["Name", "To"],
        ["Do"] = ["Call"],
        ["Use"] = ["Tree"],
    };

    private readonly List<Mistake> _mistakes = [];
    private readonly Stack<string> _open = [];

    /// <summary>What is wrong with the trees that were read; the file of a mistake is the name of its tree.</summary>
    public IReadOnlyList<Mistake> Mistakes => _mistakes;

    /// <summary>Reads a tree and the trees that it uses only to find their mistakes.</summary>
    public void Check(string name) => Read(name);

    /// <summary>The nodes of a tree, or <c>null</c> when it has mistakes.</summary>
    internal Node? Read(string name)
    {
        try
        {
            Node root = Open(name);
            return _mistakes.Count == 0 ? root : null;
        }
        catch (FormatException error)
        {
            _mistakes.Add(new Mistake(name, 1, 1, error.Message));
            return null;
        }
    }

    private static string Need(XElement element, string attribute)
        => element.Attribute(attribute)?.Value
            ?? throw new FormatException($"<{element.Name}> needs {attribute}=\"...\".");

    private Node Open(string name)
    {
        if (_open.Contains(name))
        {
            throw new FormatException($"The tree \"{name}\" uses itself.");
        }

        string text = workspace(name) ?? throw new FormatException($"There is no tree \"{name}\".");
        _open.Push(name);
        try
        {
            return Build(XElement.Parse(text, LoadOptions.SetLineInfo));
        }
        catch (XmlException error)
        {
            return Note(error.LineNumber, error.LinePosition, error.Message);
        }
        finally
        {
            _open.Pop();
        }
    }

    private Node Build(XElement element)
    {
        try
        {
            CheckNames(element);
            return element.Name.LocalName switch
            {
                "Selector" => new Series(Children(element), Status.Failure),
                "Parallel" => new Lanes(Children(element), Optional<bool>(element, "While")),
                "Loop" or "Wait"
                    => new Loop(Optional<bool>(element, "While"), Optional<float>(element, "Seconds"), Body(element)),
                "If" => new Gate(Formulas.Value<bool>(agent, Need(element, "Test")).Of, Body(element)),
                "Chance" => new Gate(Draw(Formulas.Value<float>(agent, Need(element, "Percent"))), Body(element)),
                "Set" => new Deed(Formulas.Assignment(agent, Need(element, "Name"), Need(element, "To"))),
                "Do" => new Deed(Formulas.Call(agent, Need(element, "Call"))),
                "Use" => Open(Need(element, "Tree")),
                _ => Body(element),
            };
        }
        catch (FormatException error)
        {
            IXmlLineInfo place = element;
            return Note(place.LineNumber, place.LinePosition, error.Message);
        }
    }

    private static Func<Agent, bool> Draw(Formula<float> percent)
        => agent => Chance.Play.Range(0f, 100f) < percent.Of(agent);

    private static void CheckNames(XElement element)
    {
        string name = element.Name.LocalName;
        if (!s_attributes.TryGetValue(name, out string[]? known))
        {
            throw new FormatException($"There is no node <{name}>.{Spelling.Suggest(name, s_attributes.Keys)}");
        }

        if (element.Attributes().Select(attribute => attribute.Name.LocalName).Except(known).FirstOrDefault()
            is { } unknown)
        {
            throw new FormatException($"<{name}> has no \"{unknown}\".{Spelling.Suggest(unknown, known)}");
        }

        if (name is "Wait" or "Set" or "Do" or "Use" && element.HasElements)
        {
            throw new FormatException($"<{name}> has no children.");
        }
    }

    private Node[] Children(XElement element) => [.. element.Elements().Select(Build)];

    private Series Body(XElement element) => new(Children(element), Status.Success);

    private Formula<T>? Optional<T>(XElement element, string attribute)
        => element.Attribute(attribute) is { } text ? Formulas.Value<T>(agent, text.Value) : null;

    /// <summary>Reading goes on behind a mistake, so that one run finds them all.</summary>
    private Series Note(int line, int column, string text)
    {
        _mistakes.Add(new Mistake(_open.Peek(), line, column, text));
        return new Series([], Status.Failure);
    }
}
