using Sideline;

/// <summary>One suggestion of an <see cref="AutoCompleteController"/>.</summary>
public sealed class AutoCompleteElement : Component
{
    public InputField? inputField;
    public Label? text;

    /// <summary>The list of suggestions, which goes back to its top after a choice.</summary>
    public ScrollView? scrollbar;

    public void OnClick()
    {
        if (inputField != null && text != null)
        {
            inputField.Text = text.Text;
        }

        scrollbar.OrNull()?.Offset = default;
    }
}
