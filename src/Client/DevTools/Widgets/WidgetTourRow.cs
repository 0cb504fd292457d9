using Sideline;

/// <summary>One row of the long list on the screen that shows the kit.</summary>
public sealed class WidgetTourRow : ScrollableCell
{
    public SceneObject Picked = null!;
    public Label Title = null!;
    public Label Note = null!;

    /// <inheritdoc/>
    public override void ConfigureCellData()
    {
        Title.Text = string.Format(Localization.Localize("KIT_TOUR_ROW"), dataObject);
        Note.Text = Object.Name;
        NotifyAction();
    }

    /// <inheritdoc/>
    public override void NotifyAction() => Picked.Active = IsSelected;
}
