using Sideline;

/// <summary>Shows who has a seat of a party or a custom room.</summary>
public sealed class SeatCard : Component
{
    public DrawingView Head = null!;
    public Label Name = null!;

    /// <summary>Marks the leader.</summary>
    public SceneObject Crown = null!;

    /// <summary>Marks the user's own seat.</summary>
    public SceneObject Own = null!;

    public void Show(FriendData member)
    {
        AssetBundleLoader.LoadSprite(
            member.uid == 0
                ? $"assets/zanrashare/images/headicon/Player_{member.iconid}.png"
                : Friends.HeadPath(member.iconid),
            Head);
        Name.Text = Markup.Plain(member.name);
        Crown.Active = member.master == 1;
        Own.Active = member.uid == UsersDataManager.instance.playUserData.uid;
    }
}
