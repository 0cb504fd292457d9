using Sideline;
using Sideline.Platform;

/// <summary>What reaches a field while an input method makes words of keys.</summary>
public sealed class UnwrittenWordTests
{
    /// <summary>A dot is where something is written.</summary>
    [Theory]
    [InlineData("A . Backspace Enter", "A Backspace Enter")]
    [InlineData("N I Backspace Backspace Backspace", "N I Backspace")]
    [InlineData("N I Equal Left Tab Enter . Enter", "N I Equal Enter")]
    [InlineData("N I Escape Escape", "N I Escape")]
    [InlineData("N I Space . Backspace", "N I Space Backspace")]
    [InlineData("N F1 LeftShift", "N F1 LeftShift")]
    public void A_field_gets_no_key_that_is_for_an_unwritten_word(string pressed, string left)
    {
        UnwrittenWord word = new();
        List<string> got = [];
        foreach (string key in pressed.Split(' '))
        {
            if (key == ".")
            {
                word.End();
            }
            else if (!word.Takes(Enum.Parse<Key>(key)))
            {
                got.Add(key);
            }
        }

        Assert.Equal(left, string.Join(' ', got));
    }
}
