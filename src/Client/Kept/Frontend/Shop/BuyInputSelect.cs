using System.Globalization;
using Sideline;

/// <summary>Has the player choose a count, by two buttons or by typing. Only the buttons keep to its limit.</summary>
public sealed class BuyInputSelect : Component
{
    public SelectInputField selectInputField = null!;

    /// <summary>Stands for what is no count.</summary>
    public int defaultNum;
    public int limited_count;

    public int count { get; private set; }

    public void SetInputValue(string text)
    {
        int typed = int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : defaultNum;
        count = typed < 0 ? defaultNum : typed;
        if (typed < 0)
        {
            drawNewInput($"{count}");
        }
    }

    public void OnClickRight() => Choose(count + (count < limited_count ? 1 : 0));

    public void OnClickLeft() => Choose(Math.Max(count - 1, 0));

    public void drawNewInput(string text) => selectInputField.inputField.Text = text;

    /// <inheritdoc/>
    protected override void OnStart() => selectInputField.inputField.Changed.Add(SetInputValue);

    private void Choose(int number)
    {
        count = number;
        drawNewInput($"{number}");
    }
}
