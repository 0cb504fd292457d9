using System.Text.RegularExpressions;
using Sideline;

/// <summary>A field that takes no emoji, nor any other character that matches one of its patterns.</summary>
public sealed class UIInputField : InputField
{
    private const string Surrogates = @"\p{Cs}";
    private const string Dingbats = @"[\u2702-\u27B0]";

    /// <summary>What joins or varies emoji. It is not seen without them.</summary>
    private const string Joiners = @"[\u200D\u20E3\uFE0E\uFE0F]";

    /// <summary>Regular expressions, each of which is held against one typed character.</summary>
    public List<string> patterns = [];

    /// <summary>It takes emoji, too: an account's name or password may have some.</summary>
    public bool TakesAll { get; set; }

    /// <summary>The character to insert for one that was typed; 0 for none.</summary>
    public char MyOnValidateInput(string text, int charIndex, char addedChar)
        => BEmoji(addedChar.ToString()) ? '\0' : addedChar;

    /// <summary>Whether a pattern finds something in a text.</summary>
    public bool BEmoji(string s) => patterns.Exists(pattern => Regex.IsMatch(s, pattern));

    public void AddPatterns(string s) => patterns.Add(s);

    /// <summary>Lets every character in, whatever the argument is.</summary>
    public void ClearPatterns(string s) => patterns.Clear();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!TakesAll)
        {
            patterns.AddRange([Surrogates, Dingbats, Joiners]);
        }

        Validator = MyOnValidateInput;
    }
}
