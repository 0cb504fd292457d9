/// <content>What players write: how much room it takes, and what may not be in it.</content>
public static partial class CommonFunc
{
    /// <summary>The heaviest name that the fields of the lobby take.</summary>
    private const float HeaviestName = 8.4f;

    private static string inputValue = "";

    /// <summary>Whether a letter is an ideograph.</summary>
    public static bool IsChinese(char c) => c is >= '\u4E00' and <= '\u9FA5';

    /// <summary>How many ideographs a text has.</summary>
    public static int CheckChineseLengthInString(string? text) => text?.Count(IsChinese) ?? 0;

    /// <summary>Whether a letter is a plain Latin letter or a digit.</summary>
    public static bool IsLetterOrNumber(char c) => char.IsAsciiLetterOrDigit(c);

    /// <summary>Whether a letter is a capital.</summary>
    public static bool IsUpper(char c) => char.IsUpper(c);

    /// <summary>Whether a letter is a small one.</summary>
    public static bool IsLower(char c) => char.IsLower(c);

    /// <summary>The length of a text where an ideograph takes two places.</summary>
    public static int CheckStringLength(string? text) => (text?.Length ?? 0) + CheckChineseLengthInString(text);

    /// <summary>The room that a name takes.</summary>
    public static float CheckInputString(string? text)
        => Sum(text, letter => IsChinese(letter) ? 1.4f : IsLower(letter) ? 1 : 1.12f);

    /// <summary>The room that a letter takes; none for anything else.</summary>
    public static float CharRate(char c) => IsChinese(c) ? 1.6f : IsLower(c) ? 1 : IsUpper(c) ? 1.12f : 0;

    /// <summary>The room that the letters of a text take.</summary>
    public static float CheckStringCharsLength(string? text) => Sum(text, CharRate);

    /// <summary>Whether a text without its blanks is short enough for its field.</summary>
    public static bool IsBeyondLength(string? content)
        => !string.IsNullOrEmpty(content)
            && Sum(content, letter => letter == ' ' ? 0 : IsLetterOrNumber(letter) ? 1 : 1.3333334f) <= 8;

    /// <summary>The longest beginning of a text that fits, where only plain letters take a single place.</summary>
    public static string ParseStringFromCharByLen(string? text, int limit)
    {
        int length = 0;
        int taken = 0;
        while (length < (text?.Length ?? 0))
        {
            taken += char.IsAscii(text![length]) && text[length] != '?' ? 1 : 2;
            if (taken > limit)
            {
                break;
            }

            length++;
        }

        return text?[..length] ?? "";
    }

    /// <summary>Takes out of a text what would break the request that it goes into.</summary>
    public static string FixInputString(string text) => text.Replace('"', '_').Replace('\\', '_');

    /// <summary>Whether a text holds what would break a request.</summary>
    public static bool InvalidInputJson(string text) => text.AsSpan().ContainsAny('"', '\\');

    /// <summary>The last name that was short enough, given the one that is being written.</summary>
    private static string Accept(string text)
    {
        if (CheckInputString(text) <= HeaviestName)
        {
            inputValue = text;
        }

        return inputValue;
    }

    private static float Sum(string? text, Func<char, float> weight)
    {
        float sum = 0;
        foreach (char letter in text ?? "")
        {
            sum += weight(letter);
        }

        return sum;
    }
}
