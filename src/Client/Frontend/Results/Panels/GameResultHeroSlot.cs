using Sideline;

/// <summary>One player's row of a match's result.</summary>
public sealed partial class GameResultHeroSlot : Component
{
    public Panel Back = null!;
    public DrawingView Head = null!;
    public DrawingView Position = null!;
    public Label Name = null!;
    public SceneObject Crown = null!;

    /// <summary>Holds the labels for points, twos, threes, rebounds, assists, steals, blocks and loose balls.</summary>
    public SceneObject Figures = null!;
    public Label Grade = null!;

    /// <summary>Fills the row on a panel of a style. The screen knows the best figures.</summary>
    public void Show(GameResultHeroSlotData row, Ko_GameResult screen, string style)
    {
        Back.Style = style;
        Likeness.Show(row.charID, Head, Position, row.team);
        Name.Text = row.playerName;
        Crown.Active = row.isMVP == 1;
        Grade.Text = $"{row.grade:0.0}";
        (int Own, int Best)[] figures =
        [
            (row.total_score, screen.GetPlayMaxScore()),
            (row.score, screen.GetPlayMaxTwoScore()),
            (row.three_score, screen.GetPlayMaxThreeScore()),
            (row.rebound, screen.GetPlayMaxReboundScore()),
            (row.assists, screen.GetPlayMaxAssist()),
            (row.steal, screen.GetPlayMaxStealScore()),
            (row.block, screen.GetPlayMaxBlockScore()),
            (row.loose, screen.GetPlayMaxLoose()),
        ];
        foreach ((Label label, (int own, int best)) in Figures.GetAllInChildren<Label>(inactiveToo: true).Zip(figures))
        {
            label.Tint = null;
            screen.SetLableMax(label, own, best);
        }
    }
}
