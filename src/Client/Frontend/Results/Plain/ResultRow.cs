using Sideline;

/// <summary>What one player did in the match.</summary>
public sealed class ResultRow : Component
{
    public Panel Back = null!;
    public Label Name = null!;
    public Label Points = null!;
    public Label Rebounds = null!;
    public Label Assists = null!;
    public Label Steals = null!;
    public Label Blocks = null!;

    /// <summary>Fills the row in the colour of the player's team.</summary>
    public void Show(ZanraLobby2Game.CharacterInfo player, ZanraLobby2Game.PlayerResult result)
    {
        Back.Style = player.team == 0 ? "well-home" : "well-away";
        Name.Text = player.nickName;
        Points.Text = $"{(2 * result.points) + (3 * result.threepoints)}";
        Rebounds.Text = $"{result.rebound}";
        Assists.Text = $"{result.assist}";
        Steals.Text = $"{result.steal}";
        Blocks.Text = $"{result.block}";
    }
}
