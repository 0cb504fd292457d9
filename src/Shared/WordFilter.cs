using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// Finds the words that nobody may write to others, also in longer words and in disguise: "n4z1s", "fuuuck", "s l u t". A
/// line of the list has such a word, and behind commas the harmless words and phrases that it is a part of. One of those
/// with a capital is a name, and must be written so. What has a space or a dot begins and ends where words do: "scrape your
/// knee" has no "rape you", and "Awww..." no address. So does a banned word that begins with a capital: "husband" has no
/// "SB". If it is as short as that, it only counts as it is written: "room 25B" has none either. A bar stands where a phrase
/// must begin or end: "|妈的" is none in "你妈的生日". What begins with "@" is no name for anybody, though all may speak of it.
/// </summary>
internal sealed partial class WordFilter
{
    private const int LongestOfShort = 3;

    /// <summary>Stands for what is harmless. It is a letter, so that a phrase goes on there.</summary>
    private const string Harmless = "ー";

    private static readonly (char Letter, string Signs)[] s_signs =
        [('a', "4@àáâãäå"), ('e', "3èéêë"), ('i', "1!ìíîï"), ('o', "0òóôõöø"), ('s', "5$"), ('u', "ùúûü")];

    private readonly Regex _banned;
    private readonly Regex _bannedAsWritten;
    private readonly Regex _bannedInNames;
    private readonly HashSet<string> _harmless = [];

    /// <summary>Phrases, and the words of Chinese, which has no spaces: they are harmless wherever they stand.</summary>
    private readonly Regex _harmlessPhrases;

    public WordFilter(string list)
    {
        (List<string> everywhere, List<string> asWritten, List<string> inNames) = ([], [], []);
        foreach (string line in list.Split('\n'))
        {
            string[] words = line.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words is [string banned, .. string[] harmless])
            {
                bool isShort = IsWhole(banned) && banned.Length <= LongestOfShort;
                (banned[0] == '@' ? inNames : isShort ? asWritten : everywhere).Add(Pattern(banned.TrimStart('@')));
                _harmless.UnionWith(harmless);
            }
        }

        (_banned, _bannedAsWritten, _bannedInNames) = (AnyOf(everywhere), AnyOf(asWritten), AnyOf(inNames));
        _harmlessPhrases = AnyOf(_harmless
            .Where(static word => word.Contains(' ') || char.GetUnicodeCategory(word[^1]) == UnicodeCategory.OtherLetter)
            .Select(static word => word.Contains(' ') ? $@"\b{Regex.Escape(word)}\b" : Regex.Escape(word)));
    }

    /// <summary>Whether a text has any of the words, or a name one that nobody may have.</summary>
    public bool HasBanned(string text, bool isName = false)
    {
        string rest = Words().Replace(
            _harmlessPhrases.Replace(text, Harmless),
            word => _harmless.Contains(word.Value) || _harmless.Contains(word.Value.ToLowerInvariant()) ? "," : word.Value)
            .ToLowerInvariant();
        string plain = Spelled().Replace(Undisguised(Hyphens().Replace(rest, " ")), word => Gaps().Replace(word.Value, ""));
        string[] readings = [rest, plain, Drawl().Replace(plain, "$1"), Drawl().Replace(plain, "$1$1")];
        return _bannedAsWritten.IsMatch(rest)
            || readings.Distinct().Any(reading => _banned.IsMatch(reading) || (isName && _bannedInNames.IsMatch(reading)));
    }

    private static bool IsWhole(string word) => word.AsSpan().ContainsAny(' ', '.') || char.IsUpper(word[0]);

    /// <summary>Chinese has no spaces, so an address may stand right behind it.</summary>
    private static string Pattern(string word)
    {
        string letters = word.Trim('|').ToLowerInvariant();
        string begin = word[0] == '|' ? @"(?<!\p{L})" : IsWhole(word) && char.IsLower(letters[0]) ? @"(?<!\p{Ll})" : "";
        string end = word[^1] == '|' ? @"(?!\p{L})" : IsWhole(word) && char.IsLower(letters[^1]) ? @"s?(?!\p{Ll})" : "";
        return begin + Regex.Escape(letters) + end;
    }

    /// <summary>None of no patterns, which else would be found everywhere.</summary>
    private static Regex AnyOf(IEnumerable<string> patterns)
        => new(string.Join('|', patterns.Append("(?!)")), RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    /// <summary>With letters for the signs that look like them. A digit before no letter is a number: "Josh17".</summary>
    private static string Undisguised(string text)
    {
        StringBuilder letters = new(text);
        for (int i = letters.Length - 1; i >= 0; i--)
        {
            char sign = letters[i];
            if (char.IsLetter(sign) || (i + 1 < letters.Length && char.IsLetter(letters[i + 1])))
            {
                letters[i] = s_signs.FirstOrDefault(each => each.Signs.Contains(sign), (Letter: sign, Signs: "")).Letter;
            }
        }

        return letters.ToString();
    }

    /// <summary>Also those of a name that is written in one, such as "NazirKhan".</summary>
    [GeneratedRegex(@"\p{Lu}?\p{Ll}+|\p{Lu}+")]
    private static partial Regex Words();

    /// <summary>Single letters in a row.</summary>
    [GeneratedRegex(@"(?<!\p{L})\p{L}(?:[\W_]+\p{L}(?!\p{L})){2,}")]
    private static partial Regex Spelled();

    [GeneratedRegex(@"[\W_]+")]
    private static partial Regex Gaps();

    [GeneratedRegex(@"(?<=\p{L})[-_](?=\p{L})")]
    private static partial Regex Hyphens();

    [GeneratedRegex(@"(\p{L})\1{2,}")]
    private static partial Regex Drawl();
}
