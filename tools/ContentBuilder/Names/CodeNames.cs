using System.Reflection;

namespace Sideline.ContentBuilder;

/// <summary>
/// Finds the texts in the game's compiled code that end as the name of something: in a setting or a parameter that
/// <see cref="NamesAttribute"/> marks, also by way of fields that keep them and methods that pass them on.
/// </summary>
internal sealed class CodeNames(Assembly game)
{
    /// <summary>The names that do not exist, each where the code has it.</summary>
    public IEnumerable<Mistake> Check(ContentFolder content)
    {
        NameCheck names = new(content);
        return
            from name in Find()
            let problem = names.ProblemOf(name.Kind, name.Text.Text)
            where problem is not null
            select name.Text.Wrong(problem);
    }

    /// <summary>Every text of the code that is a name.</summary>
    internal IEnumerable<(NameKind Kind, CodeText Text)> Find()
    {
        ILookup<TextFlow.Place, TextFlow.Source> sources = CodeText.MethodsOf(game)
            .SelectMany(method => new TextFlow(method).Follow())
            .ToLookup(way => way.To, way => way.From);

        // From what is marked back to all that its texts come from.
        HashSet<(TextFlow.Place, NameKind)> known = [];
        Queue<(TextFlow.Place, NameKind)> open = new(
            from place in sources.Select(same => same.Key)
            let mark = place.Mark
            where mark is not null
            select (place, mark.Value));
        while (open.TryDequeue(out (TextFlow.Place Place, NameKind Kind) next))
        {
            foreach (TextFlow.Source source in known.Add(next) ? sources[next.Place] : [])
            {
                if (source.Place is { } place)
                {
                    open.Enqueue((place, next.Kind));
                }
                else if (source.Text is { Text.Length: > 0 } text)
                {
                    yield return (next.Kind, text);
                }
            }
        }
    }
}
