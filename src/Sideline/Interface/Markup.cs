using System.Text;

namespace Sideline;

/// <summary>
/// The marks within texts: "[sun]words[/]", "[:coin]" and "&lt;color=#ff8000&gt;words&lt;/color&gt;".
/// </summary>
public static class Markup
{
    /// <summary>Takes the meaning from a mark that it stands in. It is never seen and takes no room.</summary>
    internal const char Blunt = '\u200B';

    /// <summary>Words that a player typed, to be shown letter by letter whatever they look like.</summary>
    public static string Plain(string words)
    {
        if (words.AsSpan().IndexOfAny('[', '<') < 0)
        {
            return words;
        }

        StringBuilder plain = new(words.Length + 4);
        foreach (char letter in words)
        {
            plain.Append(letter);
            if (letter is '[' or '<')
            {
                plain.Append(Blunt);
            }
        }

        return plain.ToString();
    }
}
