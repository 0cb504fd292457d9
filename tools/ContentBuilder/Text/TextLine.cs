using System.Globalization;

namespace Sideline.ContentBuilder;

/// <summary>One statement of a text that artists edit, split into words.</summary>
internal sealed class TextLine(string path, int number, string text, Range[] words)
{
    public string Key => Word(0);

    public int Count => words.Length;

    public static IEnumerable<TextLine> ReadAll(SourceFile file)
    {
        int number = 0;
        foreach (string line in System.Text.Encoding.UTF8.GetString(file.Bytes).Split('\n'))
        {
            number++;
            Range[] words =
                [.. FindWords(line.AsSpan(0, line.IndexOf('#') is var comment and >= 0 ? comment : line.Length))];
            if (words.Length > 0)
            {
                yield return new TextLine(file.Path, number, line, words);
            }
        }
    }

    public string Word(int index)
        => index < words.Length
            ? text[words[index]]
            : throw Error($"\"{Key}\" needs {index} more word{(index == 1 ? "" : "s")}.");

    public float Number(int index)
        => TryNumber(index, out float value) ? value : throw Error($"\"{Word(index)}\" is no number.", index);

    public float Number(int index, float missing) => index < words.Length ? Number(index) : missing;

    public bool TryNumber(int index, out float value)
    {
        value = 0;
        return index < words.Length
            && float.TryParse(text.AsSpan()[words[index]], NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    }

    public bool Has(string word) => Enumerable.Range(1, Count - 1).Any(i => Word(i) == word);

    /// <summary>The entry of a table under a word, or a mistake that lists all words of the table.</summary>
    public T Choose<T>(int index, IReadOnlyDictionary<string, T> table)
        => table.TryGetValue(Word(index), out T? value) ? value : throw Unknown(index, table.Keys);

    public MistakeException Unknown(int index, IEnumerable<string> allowed)
        => Error($"\"{Word(index)}\" is not known here. Allowed: {string.Join(", ", allowed)}.", index);

    public MistakeException Error(string problem, int word = 0)
        => new(new Mistake(path, number, words[Math.Min(word, words.Length - 1)].Start.Value + 1, problem));

    private static List<Range> FindWords(ReadOnlySpan<char> line)
    {
        List<Range> words = [];
        int start = -1;
        for (int i = 0; i <= line.Length; i++)
        {
            bool isBlank = i == line.Length || char.IsWhiteSpace(line[i]);
            if (!isBlank && start < 0)
            {
                start = i;
            }
            else if (isBlank && start >= 0)
            {
                words.Add(start..i);
                start = -1;
            }
        }

        return words;
    }
}
