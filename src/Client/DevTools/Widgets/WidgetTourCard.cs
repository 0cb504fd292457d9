/*
 * Show fills the card from its row, and a click selects it and passes the row on to the screen
 * that came with the list's data.
 */
using Sideline;

/// <summary>One player on the screen that shows the kit.</summary>
public sealed class WidgetTourCard : ScrollableCell<CharacterTable.Row>
{
    private static readonly string[] s_styles = ["card-rose", "card-gold", "card-teal", "card"];

    public Panel Back = null!;
    public CharacterFigure Bust = null!;
    public Icon Position = null!;
    public Label Name = null!;
    public Label Line = null!;

    /// <summary>The player was clicked.</summary>
    public void Pick()
    {
        Select();
        (objects?[0] as WidgetTour)?.Show(Item);
    }

    /// <inheritdoc/>
    protected override void Show(CharacterTable.Row player)
    {
        // The index in the list picks the style, repeating after four: index 5 gets card-gold,
        // like index 1.
        Back.Style = s_styles[dataIndex % s_styles.Length];
        Bust.Show(player.id);
        Position.Id = $"pos-{player.positionStr}";
        Name.Text = Localization.Localize($"playername_{player.characterid}");
        Line.Text = $"{player.height} cm";
    }
}
