using Sideline;

/// <summary>A line of the rankings. A press opens the card of whoever stands there.</summary>
public sealed class RankPanelSlot : ScrollableCell<RankInfo>
{
    public RankBadge Rank = null!;
    public PersonView Person = null!;
    public Label Value = null!;

    /// <summary>Marks the player's own line.</summary>
    public SceneObject Own = null!;

    public void OnClickShowInfo() => RankPanel.instance?.ShowCard(Item.uid, this);

    protected override void Show(RankInfo info)
    {
        Rank.Show(info.rank);
        Person.Show(
            info.userName, info.icon, info.frame, info.level,
            info.rankingType == RankPanel.ByDivision ? (int)info.num : null);
        Value.Text = RankPanel.Describe(info.rankingType, info.num, info.star);
        Own.Active = info.uid == UsersDataManager.instance.playUserData.uid;
        Get<Touchable>()?.Interactable = !Own.Active;
    }
}
