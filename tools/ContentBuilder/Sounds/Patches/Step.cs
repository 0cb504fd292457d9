using System.Text.RegularExpressions;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// One step of a layer, such as "lowpass 900 q=2": a name, plain values and named options. Quotes make one value of
/// several words.
/// </summary>
internal sealed partial record Step(
    string Name, IReadOnlyList<string> Values, IReadOnlyDictionary<string, string> Options)
{
    public double Number(string name, double fallback)
    {
        return Options.TryGetValue(name, out string? text) ? Numbers.Read(text) : fallback;
    }

    public string Text(string name, string fallback) => Options.GetValueOrDefault(name, fallback);

    public static Step Read(string text)
    {
        string[] words = [.. Word().Matches(text).Select(word => word.Value.Trim('"'))];
        List<string> values = new();
        var options = new Dictionary<string, string>();
        foreach (string word in words.Skip(1))
        {
            int equals = word.IndexOf('=');
            if (equals < 0)
            {
                values.Add(word);
            }
            else
            {
                options[word[..equals]] = word[(equals + 1)..];
            }
        }

        return new Step(words[0], values, options);
    }

    [GeneratedRegex("\"[^\"]*\"|[^ ]+")]
    private static partial Regex Word();
}
