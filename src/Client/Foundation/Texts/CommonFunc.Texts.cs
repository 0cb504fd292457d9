using Sideline;

/// <content>Texts from tables and servers: escapes, indents, pieces, markup.</content>
public static partial class CommonFunc
{
    /// <summary>A blank at which no label breaks its line.</summary>
    public const string NO_BREAKING_SPACE = "\u00A0";

    public static readonly string no_breaking_space = NO_BREAKING_SPACE;

    /// <summary>Turns written line breaks into real ones.</summary>
    public static string ReadStringHandle(string? content)
        => (content ?? "").Replace("\\n", "\n", StringComparison.Ordinal);

    /// <summary>Turns written tabs into real ones.</summary>
    public static string ReadTabHandle(string? content)
        => (content ?? "").Replace("\\t", "\t", StringComparison.Ordinal);

    /// <summary>Keeps a label from breaking its line at blanks.</summary>
    public static string ReadSpaceHandle(string? content)
        => (content ?? "").Replace(" ", NO_BREAKING_SPACE, StringComparison.Ordinal);

    /// <inheritdoc cref="ReadSpaceHandle"/>
    public static string ReadNonBreakingSpaceHandle(string? content)
        => (content ?? "").Replace(" ", no_breaking_space, StringComparison.Ordinal);

    /// <summary>Turns each "|" into an empty line and each "*" into a line break.</summary>
    public static string FormatString(string content)
        => content.Replace("|", "\n\n", StringComparison.Ordinal).Replace("*", "\n", StringComparison.Ordinal);

    /// <summary>Indents every line with wide blanks: one for Japanese, else two.</summary>
    public static string AddTextIntent(string? text, bool isForJapan)
    {
        if (string.IsNullOrEmpty(text))
        {
            return "";
        }

        string indent = isForJapan ? "\u3000" : "\u3000\u3000";
        return string.Concat(ReadStringHandle(text).Split('\n').Select(line => $"{indent}{line}\n"));
    }

    /// <summary>The parts between separators; an empty part is absent.</summary>
    public static string?[] GetStrs(char separator, string text)
        => Array.ConvertAll(text.Split(separator), part => part.Length == 0 ? null : part);

    /// <summary>One part between separators; the empty text when there is none.</summary>
    public static string GetStrs(string text, char separator, int index)
        => GetStrs(separator, text).ElementAtOrDefault(index) ?? "";

    /// <summary>A number of at most two digits with two digits; the empty text for a longer one.</summary>
    public static string HandleIntToDoubleCharString(int n) => n.ToString() switch
    {
        { Length: 1 } digit => "0" + digit,
        { Length: 2 } both => both,
        _ => "",
    };

    /// <summary>How long a text is.</summary>
    public static int StringToCharArray(string? value) => value?.Length ?? 0;

    /// <summary>The time from one date to another.</summary>
    public static TimeSpan DifferenceBetweenTime(DateTime date1, DateTime date2) => date2 - date1;

    /// <summary>Markup that colours a latency in milliseconds: green, yellow or red.</summary>
    public static string PingValueColor(int ping) => ping switch
    {
        <= 100 => "<color=#4AFF5B>{0}</color>",
        <= 200 => "<color=#FFD24A>{0}</color>",
        _ => "<color=#F41914>{0}</color>",
    };

    /// <summary>
    /// The colour of six or three hexadecimal digits with an alpha up to 255. Letters that are no digits are skipped;
    /// any other number of digits gives a colour that cannot be seen.
    /// </summary>
    public static Color ChangeColorFromString(string colorStr, float alpha)
    {
        string digits = string.Concat(
            colorStr.TrimStart('#').Where(letter => char.ToLowerInvariant(letter) is not (>= 'g' and <= 'z')));
        if (digits.Length == 3)
        {
            digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        }

        return digits.Length == 6 && Convert.FromHexString(digits) is [{ } red, { } green, { } blue]
            ? new Color(red / 255f, green / 255f, blue / 255f, alpha / 255)
            : default;
    }

    /// <summary>Orders upwards.</summary>
    public static int SortFunInt1(int a, int b) => a.CompareTo(b);

    /// <summary>Orders downwards.</summary>
    public static int SortFunInt2(int a, int b) => b.CompareTo(a);

    /// <summary>Orders downwards by the first letter alone.</summary>
    public static int SortFunString1(string s1, string s2) => SortFunString2(s2, s1);

    /// <summary>Orders upwards by the first letter alone.</summary>
    public static int SortFunString2(string s1, string s2)
        => string.IsNullOrEmpty(s1) || string.IsNullOrEmpty(s2) ? 0 : Math.Sign(s1[0].CompareTo(s2[0]));

    /// <summary>The numbers kept under a key of the preferences; none when there is no such key.</summary>
    public static List<int>? GetIntList(string key) => Preferences.Current.Has(key)
        ? [.. Preferences.Current.Get(key, "").Split<int>(',')]
        : null;

    /// <summary>Takes a number out of the kept list when it is there, and adds it otherwise.</summary>
    public static bool SetIntList(string key, int value)
    {
        List<int> list = GetIntList(key) ?? [];
        if (!list.Remove(value))
        {
            list.Add(value);
        }

        Preferences.Current.Set(key, string.Join(',', list));
        return true;
    }
}
