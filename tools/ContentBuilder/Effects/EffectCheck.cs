using System.Text;
using System.Text.RegularExpressions;
using Zanra;

namespace Sideline.ContentBuilder;

/// <summary>
/// Proves that every effect exists that the effect table lists, a move plays or the game's code names. Other tables are
/// held against the effect table by their columns' rules. It makes no asset.
/// </summary>
/// <param name="texts">The texts in the game's code; those that begin with "fx_" or "uiState_" are effects.</param>
internal sealed partial class EffectCheck(IEnumerable<CodeText> texts) : IProducer
{
    private const string Table = "Assets/ZanraGame/Res/Tables/fx.csv";

    private readonly CodeText[] _named = [.. texts.Where(text => EffectName().IsMatch(text.Text))];

    /// <inheritdoc/>
    public string Version => string.Join(' ', _named.Select(name => name.Text).Distinct().Order());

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

        foreach (TextLine row in files.Where(file => file.Path == Table).SelectMany(TextLine.ReadAll).Skip(1))
        {
            if (row.Key.Split(',')[0] is var name && !effects.Contains(name))
            {
                yield return row.Error(Missing(name)).Mistake;
            }
        }

        HashSet<string> events = [.. moves.Where(line => line.Key == "event").Select(line => line.Word(2))];
        foreach (CodeText name in _named.Where(name => !events.Contains(name.Text) && !effects.Contains(name.Text)))
        {
            yield return name.Wrong(Missing(name.Text));
        }

        string Missing(string name)
            => $"There is no effect \"{name}\" below {GameEffect.ROOT}.{Spelling.Suggest(name, effects)}";
    }
}
