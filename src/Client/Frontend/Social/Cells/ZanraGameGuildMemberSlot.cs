/*
 * Shows a club member's head and plain name, leaves the identity text blank, and lays a mask over
 * him according to his status.
 */
using Sideline;

/// <summary>A member of the user's club, dimmed while he is away.</summary>
public sealed class ZanraGameGuildMemberSlot : Component
{
    public DrawingView img_Head = null!;
    public Label txt_Name = null!;
    public Label txt_Identity = null!;
    public SceneObject obj_Mask = null!;

    public FriendData? friendData { get; private set; }

    public void SetData(FriendData member)
    {
        friendData = member;
        AssetBundleLoader.LoadSprite(Friends.HeadPath(member.iconid), img_Head);
        (txt_Name.Text, txt_Identity.Text) = (Markup.Plain(member.name), "");
        // Status 0 dims the member and 1 to 3 show him clearly; any other value keeps the mask as
        // it was.
        obj_Mask.Active = member.status switch
        {
            0 => true,
            1 or 2 or 3 => false,
            _ => obj_Mask.Active,
        };
    }
}
