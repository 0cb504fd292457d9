using Sideline;

/// <summary>A row of the ranking by division.</summary>
public sealed class DivisionRankSlot : ScrollableCell<GameRankUser>
{
    public Label Rank = null!;
    public DrawingView Head = null!;
    public Label Name = null!;
    public DrawingView Emblem = null!;
    public Label Division = null!;
    public Label Stars = null!;

    /// <summary>Marks the user's own row.</summary>
    public SceneObject Own = null!;

    protected override void Show(GameRankUser player)
    {
        DivisionData? division = DivisionDataManager.instance.GetDivisionDataByStage(player.stage);
        (Rank.Text, Name.Text) = ($"{dataIndex + 1}", Markup.Plain(player.name));
        (Division.Text, Stars.Text) = (division?.name ?? "", $"[:star] {player.star}");
        Head.Drawing = AssetBundleLoader.LoadSprite(Friends.HeadPath(player.iconid));
        Emblem.Drawing = AssetBundleLoader.LoadSprite(
            $"assets/zanralobby/res/unpackedimages/rank/rank_b_{division?.icon + 1 ?? 0}.png");
        Own.Active = player.uid == UsersDataManager.instance.playUserData.uid;
    }
}
