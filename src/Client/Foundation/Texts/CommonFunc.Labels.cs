using Sideline;

/// <content>Labels that are too narrow for their words, and the field for names.</content>
public static partial class CommonFunc
{
    /// <summary>How wide a text is in a label; the label's own when none is given.</summary>
    public static float GetTextLeng(Label label, string? text = null)
        => label.WidthOf(string.IsNullOrEmpty(text) ? label.Text : text);

    /// <summary>The longest beginning of a label's text that is no wider than this.</summary>
    public static string StripLength(Label label, float width)
    {
        string text = label.Text;
        int length = text.Length;
        while (length > 0 && label.WidthOf(text[..length]) > width)
        {
            length -= length > 1 && char.IsSurrogatePair(text, length - 2) ? 2 : 1;
        }

        return text[..length];
    }

    /// <summary>A label's text, cut and ended with a suffix when it is too wide.</summary>
    public static string StringEllipsis(Label label, float maxWidth, string suffix)
        => GetTextLeng(label) > maxWidth
            ? StripLength(label, maxWidth - GetTextLeng(label, suffix)) + suffix
            : label.Text;

    /// <summary>Takes back what makes the name in a field too long.</summary>
    public static void OnCheckNameInput(string text, InputField? field)
    {
        if (field != null)
        {
            field.Text = Accept(text);
        }
    }
}
