using Quorra;
using Sideline;

/// <summary>Shows a picture that the player has taken to share, and says where it lies: he sends it on by himself.</summary>
public sealed class ShareWin : KoWINUIBehaviour
{
    public PictureView Picture = null!;
    public Label Place = null!;
    public string fileName = "";

    public override void Open()
    {
        base.Open();
        fileName = (context as ShareWinContext)?.fileName ?? "";
        Place.Text = Markup.Plain(fileName);
        Picture.Picture = CommonFunc.IsFileExistByPath(fileName) ? PictureFile.Read(File.ReadAllBytes(fileName)) : null;
    }

    public void OnClickClose()
    {
        Back();
        facade.SendMessageCommand("End_Share", false);
        Util.CallMethod("Game", "EventSendMessage", "End_Share");
    }
}
