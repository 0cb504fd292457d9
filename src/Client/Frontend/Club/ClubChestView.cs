using Sideline;

/// <summary>A chest that the club's points of the week open for each member.</summary>
public sealed class ClubChestView : Component
{
    /// <summary>The points that it needs.</summary>
    public Label Points = null!;
    public SceneObject Ready = null!;
    public SceneObject Taken = null!;
    public SceneObject Picture = null!;

    private ClubChest? _chest;

    public void Show(ClubChest chest)
    {
        _chest = chest;
        Points.Text = $"{chest.points}";
        (Ready.Active, Taken.Active) = (chest.status == ClubChest.Open, chest.status == ClubChest.Taken);
        CommonFunc.SetGrey(Picture, Taken.Active);
    }

    /// <summary>Takes what is in it, or shows that to those who cannot have it yet.</summary>
    public void Open()
    {
        if (_chest is { status: ClubChest.Open } ready)
        {
            View.Of(this)?.Ask(
                HttpModule.instance.ReceiveGuildChest(UsersDataManager.instance.playUserData.sid, ready.step),
                reply =>
                {
                    Utile.ShowGifts(reply);
                    UIContextMgr.NotifyCurrentUIUpdate();
                },
                this);
        }
        else if (_chest is { status: not ClubChest.Taken } chest)
        {
            Utile.ShowReward(
                chest.rewards, Localization.Localize("CLUB_CHEST"),
                string.Format(Localization.Localize("CLUB_CHEST_WORDS"), chest.points));
        }
    }
}
