using System.Text.RegularExpressions;
using Ko;
using Sideline;

/// <summary>Whoever plays in Chinese reads no English, also where texts are put together.</summary>
public sealed partial class ScreenLanguageTests() : ScreenTour(lines: 3, Language.CHN)
{
    [Fact]
    public void No_screen_mixes_languages()
    {
        SortedSet<string> english = [];
        foreach (Context _ in Open())
        {
            foreach (SceneObject thing in Crawler.Shown)
            {
                string words = Tags().Replace(thing.Get<Label>()?.Text ?? "", "");
                if (English().IsMatch(Given().Replace(words, "")))
                {
                    english.Add($"{thing.Path} says {words.ReplaceLineEndings(" ")}");
                }
            }
        }

        Assert.True(english.Count == 0, string.Join('\n', english));
    }

    [GeneratedRegex(@"\[[^\]]*\]|<[^>]*>")]
    private static partial Regex Tags();

    /// <summary>What people have written, folders and options, and what a Chinese player says in Latin letters, too.</summary>
    [GeneratedRegex(
        @"Ann|Bob \d|Night Owls|Catch up|Never leave him open\.|We meet at .* friend\.|--language eng|(/|--)\S+|(?<![A-Za-z])(MVP|VS|ID|cm|ms)(?![A-Za-z])")]
    private static partial Regex Given();

    /// <summary>Two letters, or a stop that Chinese writes in another way.</summary>
    [GeneratedRegex("[A-Za-z]{2}|[^ \\d][,:] ")]
    private static partial Regex English();
}
