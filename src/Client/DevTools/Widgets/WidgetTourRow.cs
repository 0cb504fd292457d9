using Sideline;

/// <summary>One row of the long list on the screen that shows the kit.</summary>
public sealed class WidgetTourRow : ScrollableCell<int>
{
    public Label Title = null!;
    public Label Note = null!;

    /// <inheritdoc/>
    protected override void Show(int number)
    {
        Title.Text = string.Format(Localization.Localize("KIT_TOUR_ROW"), number);
        Note.Text = Object.Name;
    }
}
