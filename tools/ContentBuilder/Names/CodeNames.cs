using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Sideline.ContentBuilder;

/// <summary>
/// Holds the texts in the game's compiled code against the content, where they end as the name of something: in a
/// setting or a parameter that <see cref="NamesAttribute"/> marks, also by way of methods that only pass them on.
/// </summary>
internal sealed class CodeNames(Assembly game)
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
        | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>The names that do not exist, each where the code has it.</summary>
    public IEnumerable<Mistake> Check(ContentFolder content)
    {
        NameCheck names = new(content);
        foreach (Use use in Find())
        {
            if (names.ProblemOf(use.Kind, use.Name) is { } problem)
            {
                (string file, int line) = PlaceOf(use);
                yield return new Mistake(file, line, 1, problem);
            }
        }
    }

    /// <summary>Every text of the code that is a name.</summary>
    internal IEnumerable<Use> Find()
    {
        List<Handing> handings =
        [
            .. game.GetTypes()
                .SelectMany(type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                .SelectMany(method => new TextFlow(method).Follow()),
        ];

        // What a method passes on as a name, it takes as one.
        Dictionary<Place, NameKind> named = [];
        ILookup<Place, Handing> passed = handings.Where(handing => handing.Text is null).ToLookup(handing => handing.To);
        Queue<(Place, NameKind)> open = new(
            from place in handings.Select(handing => handing.To).Distinct()
            let mark = place.Mark
            where mark is not null
            select (place, mark.Value));
        while (open.TryDequeue(out (Place Place, NameKind Kind) next))
        {
            if (named.TryAdd(next.Place, next.Kind))
            {
                foreach (Handing handing in passed[next.Place])
                {
                    open.Enqueue((new Place(handing.From, handing.Parameter), next.Kind));
                }
            }
        }

        return
            from handing in handings
            where handing.Text is { Length: > 0 } && named.ContainsKey(handing.To)
            select new Use(named[handing.To], handing.Text!, handing.From, handing.At);
    }

    private static (string File, int Line) PlaceOf(Use use)
    {
        using FileStream file = File.OpenRead(Path.ChangeExtension(use.User.Module.FullyQualifiedName, ".pdb"));
        using MetadataReaderProvider provider = MetadataReaderProvider.FromPortablePdbStream(file);
        MetadataReader symbols = provider.GetMetadataReader();
        MethodDefinitionHandle method = MetadataTokens.MethodDefinitionHandle(use.User.MetadataToken & 0xFFFFFF);
        SequencePoint point = symbols.GetMethodDebugInformation(method).GetSequencePoints()
            .LastOrDefault(point => !point.IsHidden && point.Offset <= use.At);
        return point.Document.IsNil
            ? ($"{use.User.DeclaringType}", 1)
            : (symbols.GetString(symbols.GetDocument(point.Document).Name), point.StartLine);
    }

    internal readonly record struct Use(NameKind Kind, string Name, MethodBase User, int At);

    /// <summary>Where a text can go to: a field, or a parameter of a method.</summary>
    internal readonly record struct Place(MemberInfo Member, int Parameter)
    {
        public NameKind? Mark => (Member switch
        {
            MethodBase method when method.GetParameters().ElementAtOrDefault(Parameter) is { } parameter
                && parameter.GetCustomAttribute<NamesAttribute>() is { } mark => mark,
            MethodInfo { IsSpecialName: true } setter
                => Array.Find(setter.DeclaringType!.GetProperties(Own), property => property.SetMethod == setter)
                    ?.GetCustomAttribute<NamesAttribute>(),
            FieldInfo setting => setting.GetCustomAttribute<NamesAttribute>(),
            _ => null,
        })?.Kind;
    }

    /// <summary>A text, or a parameter of the method itself, that it hands to a place.</summary>
    internal readonly record struct Handing(MethodBase From, int At, string? Text, int Parameter, Place To);
}
