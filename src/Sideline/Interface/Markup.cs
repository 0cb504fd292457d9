using System.Text;

namespace Sideline;

/// <summary>
/// The marks within texts: "[sun]words[/]", "[:coin]", "&lt;color=#ff8000&gt;words&lt;/color&gt;" and
/// "&lt;quad size=32/&gt;".
/// </summary>
public static class Markup
{
    /// <summary>Takes the meaning from a mark that it stands in. It is never seen and takes no room.</summary>
    internal const char Blunt = '\u200B';

    /// <summary>How the mark of a free square begins.</summary>
    internal const string RoomTag = "quad size=";

    /// <summary>Keeps a square free among the words, for whatever is to stand there; <see cref="Label.FindRooms"/>.</summary>
    public static string Room(int size) => $"<{RoomTag}{size}/>";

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
