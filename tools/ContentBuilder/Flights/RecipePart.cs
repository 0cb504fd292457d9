/*
 * Splits the text of a recipe into headings with their settings and lets the makers look these up
 * by word. ReadAll fills Lines in the order of the text; the heading itself is not among them.
 */
namespace Sideline.ContentBuilder.Flights;

/// <summary>One heading of a recipe with the settings below it.</summary>
internal sealed class RecipePart(RecipeLine heading)
{
    public string Kind => heading.Word;

    public int Line => heading.Number;

    public Zanra.BallBehaviour.Type Type => heading.Name<Zanra.BallBehaviour.Type>(0);

    public List<RecipeLine> Lines { get; } = [];

    /// <summary>Reads headings at the margin, settings indented below them, and # for remarks.</summary>
    public static List<RecipePart> ReadAll(string text)
    {
        List<RecipePart> parts = [];
        int number = 0;
        foreach (string raw in text.Split('\n'))
        {
            // Counted before empty lines are skipped, so that mistakes point at the real line,
            // starting with 1.
            number++;
            // Splitting at any white space also drops the carriage return of Windows line ends.
            string[] words = raw.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
            {
                continue;
            }

            RecipeLine line = new(words[0], words[1..], number);
            // A line with words has at least one character, so the first can be read.
            if (!char.IsWhiteSpace(raw[0]))
            {
                parts.Add(new RecipePart(line));
            }
            else if (parts.Count > 0)
            {
                parts[^1].Lines.Add(line);
            }
            else
            {
                throw new RecipeException(number, "A setting stands before the first heading.");
            }
        }

        return parts;
    }

    /// <summary>
    /// The first line wins when a word is repeated; All gives the others too.
    /// </summary>
    public RecipeLine? Find(string word) => Lines.Find(line => line.Word == word);

    public IEnumerable<RecipeLine> All(string word) => Lines.Where(line => line.Word == word);

    public RecipeLine Need(string word)
        => Find(word)
            ?? throw new RecipeException(heading.Number, $"The line \"{word}\" is missing below this heading.");

    /// <summary>Refuses settings that nobody reads, because they are typing errors.</summary>
    public void CheckWords(params string[] known)
    {
        // Words are compared with their case, and only the first unknown one is reported.
        if (Lines.Find(line => !known.Contains(line.Word)) is { } odd)
        {
            throw new RecipeException(odd.Number, $"\"{odd.Word}\" is none of {string.Join(", ", known)}.");
        }
    }
}
