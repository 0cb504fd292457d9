using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text;
using System.Text.RegularExpressions;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>
/// Proves that every effect exists that the effect table lists, a move plays or the game's code names. Other tables are
/// held against the effect table by their columns' rules. It makes no asset.
/// </summary>
/// <param name="texts">The texts in the game's code; those that begin with "fx_" or "uiState_" are effects.</param>
internal sealed partial class EffectCheck(IEnumerable<string> texts) : IProducer
{
    private const string Table = "Assets/ZanraGame/Res/Tables/fx.csv";

    private readonly string[] _named = [.. texts.Where(text => EffectName().IsMatch(text)).Distinct().Order()];

    /// <inheritdoc/>
    public string Version => string.Join(' ', _named);

    /// <summary>Every text that stands in the code of an assembly.</summary>
    public static IEnumerable<string> TextsOf(Assembly game)
    {
        using PEReader file = new(File.OpenRead(game.Location));
        MetadataReader code = file.GetMetadataReader();
        for (UserStringHandle text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = code.GetNextHandle(text))
        {
            yield return code.GetUserString(text);
        }
    }

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path) => path == Table || IsEffect(path) || IsMove(path);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) =>
        [new Job("effects", [.. files], () => Production.Try(made => made.Mistakes.AddRange(Check(files))))];

    private static bool IsEffect(string path) => path.StartsWith(GameEffect.ROOT + "/", StringComparison.Ordinal);

    private static bool IsMove(string path) => path.EndsWith(".move", StringComparison.Ordinal);

    [GeneratedRegex(@"^(fx|uiState)_\w+$")]
    private static partial Regex EffectName();

    [GeneratedRegex(@"<(?:Object|Use)\b[^>]*?\bname=""(?<name>[^""]*)""")]
    private static partial Regex ObjectName();

    private IEnumerable<Mistake> Check(IReadOnlyList<SourceFile> files)
    {
        HashSet<string> effects = [];
        foreach (SourceFile file in files.Where(file => IsEffect(file.Path)))
        {
            string name = Path.GetFileNameWithoutExtension(file.Path);
            effects.Add(name);
            if (ObjectName().Match(Encoding.UTF8.GetString(file.Bytes)).Groups["name"].Value != name)
            {
                yield return new Mistake(file.Path, 1, 1, $"The first object names the effect: call it \"{name}\".");
            }
        }

        TextLine[] moves = [.. files.Where(file => IsMove(file.Path)).SelectMany(TextLine.ReadAll)];
        foreach (TextLine line in moves.Where(line => line.Key == "effect" && !effects.Contains(line.Word(2))))
        {
            yield return line.Error(Missing(line.Word(2)), 2).Mistake;
        }

        IEnumerable<string> rows = files.Where(file => file.Path == Table).SelectMany(TextLine.ReadAll).Skip(1)
            .Select(line => line.Key.Split(',')[0]);
        IEnumerable<string> events = moves.Where(line => line.Key == "event").Select(line => line.Word(2));
        foreach (string name in rows.Union(_named.Except(events)).Except(effects))
        {
            yield return new Mistake(Table, 1, 1, $"{Missing(name)} This table or the code names it.");
        }

        string Missing(string name)
            => $"There is no effect \"{name}\" below {GameEffect.ROOT}.{Spelling.Suggest(name, effects)}";
    }
}
