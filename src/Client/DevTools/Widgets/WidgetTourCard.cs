using Sideline;

/// <summary>One player on the screen that shows the kit.</summary>
public sealed class WidgetTourCard : ScrollableCell
{
    private static readonly string[] s_styles = ["card-rose", "card-gold", "card-teal", "card"];

    public Panel Back = null!;
    public SceneObject Picked = null!;
    public CharacterFigure Bust = null!;
    public Icon Position = null!;
    public Label Name = null!;
    public Label Line = null!;

    /// <inheritdoc/>
    public override void ConfigureCellData()
    {
        if (dataObject is CharacterTable.Row player)
        {
            Back.Style = s_styles[dataIndex % s_styles.Length];
            Bust.Show(player.id);
            Position.Id = $"pos-{player.positionStr}";
            Name.Text = Localization.Localize($"playername_{player.characterid}");
            Line.Text = $"{player.height} cm";
            NotifyAction();
        }
    }

    /// <inheritdoc/>
    public override void NotifyAction() => Picked.Active = IsSelected;

    /// <summary>The player was clicked.</summary>
    public void Pick()
    {
        if (dataObject is CharacterTable.Row player && objects is [WidgetTour screen])
        {
            Select();
            screen.Show(player);
        }
    }
}
