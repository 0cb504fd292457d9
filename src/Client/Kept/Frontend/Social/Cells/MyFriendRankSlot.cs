using Sideline;

/// <summary>Somebody in a short ranking by coins. He leads to the ranking by division.</summary>
public sealed class MyFriendRankSlot : Component
{
    public DrawingView headIcon = null!;
    public Label rank = null!;

    public RankHeroData? data { get; private set; }

    public void SetData(RankHeroData player)
    {
        data = player;
        AssetBundleLoader.LoadSprite(Friends.HeadPath(player.iconid), headIcon);
        rank.Text = $"{player.level}";
    }

    public void OnClick() => ZanraGame_Main.instance?.ShowRank();
}
