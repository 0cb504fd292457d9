using System.Globalization;
using System.Text;

/// <summary>
/// Turns the text of table cells and input fields into typed values, and a few other things about texts.
/// </summary>
public static class StringExtension
{
    /// <summary>
    /// The value that a text writes: a member of an enumeration by name, several joined by commas, or its number;
    /// otherwise a number or the text itself. A text that fits none is an error.
    /// </summary>
    public static T Convert<T>(this string text) => typeof(T).IsEnum
        ? (T)Enum.Parse(typeof(T), text)
        : (T)System.Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);

    /// <summary>The values between the separators, without the empty parts.</summary>
    public static T[] Split<T>(this string text, params char[] separators)
    {
        string[] parts = text.Split(separators, StringSplitOptions.RemoveEmptyEntries);
        T[] values = new T[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            values[i] = parts[i].Convert<T>();
        }

        return values;
    }

    /// <summary>The text with a capital at the beginning of each word; words written wholly in capitals stay.</summary>
    public static string? ToTitleCase(this string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return text;
        }

        StringBuilder title = new(text);
        int place = 0;
        while (place < text.Length)
        {
            if (!char.IsLetter(text[place]))
            {
                place++;
                continue;
            }

            int end = place;
            bool isShouted = true;
            while (end < text.Length && !char.IsWhiteSpace(text[end]))
            {
                isShouted &= !char.IsLower(text[end]);
                end++;
            }

            title[place] = char.ToUpperInvariant(text[place]);
            for (int i = place + 1; i < end && !isShouted; i++)
            {
                title[i] = char.ToLowerInvariant(text[i]);
            }

            place = end;
        }

        return title.ToString();
    }

    /// <summary>How far a line is indented; a tab counts as four.</summary>
    public static int GetLeadingWhiteSpaces(this string text)
    {
        int width = 0;
        foreach (char letter in text)
        {
            if (letter is not (' ' or '\t'))
            {
                break;
            }

            width += letter == '\t' ? 4 : 1;
        }

        return width;
    }

    /// <summary>The whole tabs that fit into an indentation.</summary>
    public static string GetTabStringFromWhiteSpaces(int whiteSpaceCount, int tabLength)
        => whiteSpaceCount < tabLength ? "" : new string('\t', whiteSpaceCount / tabLength);
}
