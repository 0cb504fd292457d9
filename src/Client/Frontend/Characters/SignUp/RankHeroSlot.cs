using Sideline;

/// <summary>A row of the rankings of all time.</summary>
public sealed class RankHeroSlot : ScrollableCell<RankHeroData>
{
    public RankBadge rank = null!;
    public PersonView Person = null!;

    /// <summary>What is ranked.</summary>
    public Label Value = null!;

    /// <summary>Marks the user's own row.</summary>
    public SceneObject Own = null!;

    protected override void Show(RankHeroData player)
    {
        rank.Show(dataIndex + 1);
        Person.Show(player.name, player.iconid, 0, player.level, player.stage);
        Value.Text = CharacterRankWindowUI.Describe(objects is [true], player.level, player.coin);
        Own.Active = player.uid == UsersDataManager.instance.playUserData.uid;
    }
}
