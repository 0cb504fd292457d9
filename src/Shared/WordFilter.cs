using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// Finds the words that nobody may write to others, also in longer words and in disguise: "n4z1s", "fuuuck", "s l u t". A
/// line of the list has such a word, and behind commas the harmless ones that it is a part of. One of those with a capital
/// is a name, and must be written so. What has a space or a dot begins and ends where words do: "scrape your knee" has no
/// "rape you", and "Awww..." no address. So does a banned word in capitals, an abbreviation: "husband" has no "SB".
/// </summary>
internal sealed partial class WordFilter
{
    private static readonly (char Letter, string Signs)[] s_signs =
        [('a', "4@àáâãäå"), ('e', "3èéêë"), ('i', "1!ìíîï"), ('o', "0òóôõöø"), ('s', "5$"), ('u', "ùúûü")];

    private readonly HashSet<string> _banned = [];

    /// <summary>Those that are banned only where they begin and end as words do.</summary>
    private readonly HashSet<string> _bannedAlone = [];
    private readonly HashSet<string> _harmless = [];

    /// <summary>Those of Chinese, which has no spaces: they are harmless wherever they stand.</summary>
    private readonly string[] _unspaced;

    public WordFilter(string list)
    {
        foreach (string line in list.Split('\n'))
        {
            string[] words = line.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words is [string banned, .. string[] harmless])
            {
                bool isAlone = banned.AsSpan().ContainsAny(' ', '.') || char.IsUpper(banned[0]);
                (isAlone ? _bannedAlone : _banned).Add(banned.ToLowerInvariant());
                _harmless.UnionWith(harmless);
            }
        }

        _unspaced = [.. _harmless.Where(static word => char.GetUnicodeCategory(word[0]) == UnicodeCategory.OtherLetter)];
    }

    public bool HasBanned(string text)
    {
        string rest = Words().Replace(
            _unspaced.Aggregate(text, static (rest, word) => rest.Replace(word, ",", StringComparison.Ordinal)),
            word => _harmless.Contains(word.Value) || _harmless.Contains(word.Value.ToLowerInvariant()) ? "," : word.Value)
            .ToLowerInvariant();
        string plain = Spelled().Replace(Undisguised(rest), word => Gaps().Replace(word.Value, ""));
        string[] readings = [rest, plain, Drawl().Replace(plain, "$1"), Drawl().Replace(plain, "$1$1")];
        return readings.Distinct().Any(reading => _bannedAlone.Any(word => HasWhole(reading, word))
            || _banned.Any(word => reading.Contains(word, StringComparison.Ordinal)));
    }

    /// <summary>Chinese has no spaces, so an address may stand right behind it.</summary>
    private static bool HasWhole(string text, string words)
    {
        for (int at = -1; (at = text.IndexOf(words, at + 1, StringComparison.Ordinal)) >= 0;)
        {
            int end = at + words.Length;
            if (!(at > 0 && char.IsLower(text[at - 1]) && char.IsLower(words[0]))
                && !(end < text.Length && char.IsLower(text[end]) && char.IsLower(words[^1])))
            {
                return true;
            }
        }

        return false;
    }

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

    [GeneratedRegex(@"(\p{L})\1{2,}")]
    private static partial Regex Drawl();
}
