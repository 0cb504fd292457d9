using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Sideline;

/// <summary>
/// Fills in a template's parameters. Its first object declares them with their usual values,
/// <c>&lt;Parameters key="" width="200"/&gt;</c>; whoever uses it gives others as attributes of <c>&lt;Use&gt;</c>; and
/// "{key}" stands for the value in any attribute. An attribute that is one empty parameter is left out, and so is an
/// element whose <c>if</c> is empty or "false".
/// </summary>
internal sealed partial class TemplateParameters(TemplateFile file, MistakeList mistakes)
{
    private const string Tag = "Parameters";
    private const string Condition = "if";

    private readonly Dictionary<string, XAttribute> _values = [];
    private readonly HashSet<XAttribute> _given = [];

    /// <summary>The names that the template declares.</summary>
    public IEnumerable<string> Names => _values.Keys;

    /// <summary>Rewrites a template's tree with the values that a user gives, or with the usual ones.</summary>
    public void Fill(XElement root, XElement? use)
    {
        if (root.Element(Tag) is not { } declared)
        {
            return;
        }

        declared.Remove();
        foreach (XAttribute usual in declared.Attributes())
        {
            XAttribute? given = use?.Attribute(usual.Name);
            _values[usual.Name.LocalName] = given ?? usual;
            if (given is not null)
            {
                _given.Add(given);
            }
        }

        foreach (XAttribute attribute in root.DescendantsAndSelf().Attributes().ToArray())
        {
            Fill(attribute);
        }
    }

    /// <summary>Whether an attribute of a user gave a parameter its value.</summary>
    public bool Took(XAttribute attribute) => _given.Contains(attribute);

    [GeneratedRegex(@"\{([a-z]\w*)\}")]
    private static partial Regex Mention();

    private void Fill(XAttribute attribute)
    {
        bool isOneMention = Mention().Match(attribute.Value) is { Success: true } first
            && first.Length == attribute.Value.Length;
        attribute.Value = Mention().Replace(attribute.Value, mention => ValueOf(mention.Groups[1].Value, attribute));
        bool isCondition = attribute.Name.LocalName == Condition;
        if (isCondition && attribute.Value is "" or "false" && attribute.Parent?.Parent is not null)
        {
            attribute.Parent.Remove();
        }
        else if (isCondition || (isOneMention && attribute.Value.Length == 0))
        {
            attribute.Remove();
        }
    }

    private string ValueOf(string name, XAttribute attribute)
    {
        if (!_values.TryGetValue(name, out XAttribute? value))
        {
            mistakes.Add(file, attribute, $"There is no parameter \"{name}\".{Spelling.Suggest(name, Names)}");
            return "";
        }

        if (Took(value) && file.User is { } user)
        {
            // What is wrong with the value is then reported where it was written.
            attribute.AddAnnotation(new WrittenAt(user, value));
        }

        return value.Value;
    }
}
