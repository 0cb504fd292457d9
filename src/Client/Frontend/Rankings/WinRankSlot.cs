using Sideline;

/// <summary>A line of the ranking by wins.</summary>
public sealed class WinRankSlot : ScrollableCell<WinRankInfo>
{
    public RankBadge Rank = null!;
    public PersonView Person = null!;
    public Label winNum = null!;

    /// <summary>Marks the player's own line.</summary>
    public SceneObject MyBG = null!;

    protected override void Show(WinRankInfo info)
    {
        Rank.Show(info.rank);
        Person.Show(info.userName, info.icon, 0, info.level, null);
        winNum.Text = $"{info.num}";
        MyBG.Active = info.uid == UsersDataManager.instance.playUserData.uid;
    }
}
