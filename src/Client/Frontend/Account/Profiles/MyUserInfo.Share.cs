using System.Numerics;
using Sideline;

/// <content>The picture of the card that the user shares. Whosever card it is, it says who shares it.</content>
public sealed partial class MyUserInfo
{
    private const string FileName = "Shot4Share.jpg";
    private const float WidthShare = 0.884375f;
    private const float HeightShare = 0.92777777f;

    public SceneObject obj_shareBtn = null!;

    /// <summary>Is only in the picture.</summary>
    public SceneObject obj_share = null!;

    /// <summary>Is not in the picture.</summary>
    public SceneObject obj_shareHide = null!;

    /// <summary>The middle of the picture.</summary>
    public Panel obj_bg = null!;
    public DrawingView img_userIcon = null!;
    public DrawingView img_userFrame = null!;
    public PictureView img_qrcode = null!;
    public Label txt_userName = null!;

    public void OnShare()
    {
        UpdateShareUI();
        Vector2 size = new(Screen.Width * WidthShare, Screen.Height * HeightShare);
        Vector2 middle = obj_bg.Box.Centre * (Canvas.Of(Object)?.PixelsPerUnit ?? 1);
        Vector4 part = new(middle.X - (size.X / 2), Screen.Height - middle.Y - (size.Y / 2), size.X, size.Y);
        string file = CommonFunc.GetDefaultFilePath() + FileName;
        Run(CommonFunc.CaptureByRect(file, CommonFunc.CreateTexture2D(part), part, () =>
        {
            // He is live, and would stand before the window.
            characterView.Object.Active = false;
            KoPOPWINMgr.ShowPOPWin(new ShareWinContext(file));
        }));
    }

    public void EndShare()
    {
        obj_share.Active = false;
        obj_shareBtn.Active = !CommonData.FindFunTag(FunTag.Function_Share);
        obj_shareHide.Active = characterView.Object.Active = true;
    }

    private void UpdateShareUI()
    {
        obj_shareBtn.Active = obj_shareHide.Active = false;
        AssetBundleLoader.LoadSprite(Friends.HeadPath(Account.headID), img_userIcon);
        CommonFunc.LoadHeadFrame(img_userFrame, Account.headFrame);
        img_qrcode.Picture = CommonFunc.CreateQRCode();
        img_qrcode.Object.Active = img_qrcode.Picture is not null;
        txt_userName.Text = Markup.Plain(Account.playUserData.userName);
        obj_share.Active = true;
    }
}
