using System.Globalization;
using System.Text;

/// <summary>A text that grows by <c>+</c> in place, without a new text for every part.</summary>
public sealed class StringJoiner
{
    public readonly StringBuilder Builder = new();

    /// <summary>Begins empty.</summary>
    public StringJoiner()
    {
    }

    /// <summary>Begins with two texts.</summary>
    public StringJoiner(string? a, string? b)
    {
        Builder.Append(a).Append(b);
    }

    /// <summary>Begins with a text and a number.</summary>
    public StringJoiner(string? a, int n)
    {
        Builder.Append(a).Append(CultureInfo.InvariantCulture, $"{n}");
    }

    /// <summary>Begins with three texts.</summary>
    public StringJoiner(string? a, string? b, string? c)
    {
        Builder.Append(a).Append(b).Append(c);
    }

    /// <summary>Begins with a text.</summary>
    public static implicit operator StringJoiner(string? text) => new(text, "");

    /// <summary>The text so far.</summary>
    public static implicit operator string(StringJoiner joiner) => joiner.ToString();

    /// <summary>Appends a text to this very joiner.</summary>
    public static StringJoiner operator +(StringJoiner joiner, string? text)
    {
        joiner.Builder.Append(text);
        return joiner;
    }

    /// <summary>Appends what an object writes to this very joiner.</summary>
    public static StringJoiner operator +(StringJoiner joiner, object? value)
    {
        joiner.Builder.Append(value);
        return joiner;
    }

    /// <summary>The text so far.</summary>
    public override string ToString() => Builder.ToString();
}
