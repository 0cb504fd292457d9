using Sideline;

/// <summary>A row of the ranking by division.</summary>
public sealed class DivisionRankSlot : ScrollableCell<GameRankUser>
{
    public Label Rank = null!;
    public PersonView Person = null!;
    public Label Stars = null!;

    /// <summary>Marks the user's own row.</summary>
    public SceneObject Own = null!;

    protected override void Show(GameRankUser player)
    {
        (Rank.Text, Stars.Text) = ($"{dataIndex + 1}", $"[:star] {player.star}");
        Person.Show(player.name, player.iconid, player.frame, player.level, player.stage);
        Own.Active = player.uid == UsersDataManager.instance.playUserData.uid;
    }
}
