using Sideline;

/// <summary>A row of the ranking by coins.</summary>
public sealed class RankHeroSlot : ScrollableCell<RankHeroData>
{
    public Label rank = null!;
    public PersonView Person = null!;
    public Label coin = null!;

    /// <summary>Marks the user's own row.</summary>
    public SceneObject Own = null!;

    protected override void Show(RankHeroData player)
    {
        (rank.Text, coin.Text) = ($"{dataIndex + 1}", $"[:coin] {player.coin:N0}");
        Person.Show(player.name, player.iconid, 0, player.level, player.stage);
        Own.Active = player.uid == UsersDataManager.instance.playUserData.uid;
    }
}
