using System.Numerics;
using Sideline;

/// <content>The picture that the player shares: all that is seen but the buttons, and who shares it.</content>
public sealed partial class MyPlayerNewAddedPanel
{
    private const string FileName = "Shot4Share.jpg";

    public SceneObject obj_shareBtn = null!;

    /// <summary>Is only in the picture.</summary>
    public SceneObject obj_share = null!;

    /// <summary>Is not in the picture.</summary>
    public SceneObject obj_tip = null!;
    public DrawingView img_userIcon = null!;
    public DrawingView img_userFrame = null!;
    public Label txt_userName = null!;

    public void OnShare()
    {
        UpdateShareUI();
        Vector4 screen = new(0, 0, Screen.Width, Screen.Height);
        Run(CommonFunc.CaptureByRect(
            CommonFunc.GetDefaultFilePath() + FileName, CommonFunc.CreateTexture2D(screen), screen, () =>
            {
                // He is live, and would stand before the window.
                Figure.Object.Active = false;
                LuaScriptMgr.Instance?.CallLuaFunction("CommonUlities.ShowShareWin");
            }));
    }

    public void EndShare()
    {
        obj_share.Active = false;
        obj_shareBtn.Active = !CommonData.FindFunTag(FunTag.Function_Share);
        obj_tip.Active = Figure.Object.Active = true;
    }

    private void UpdateShareUI()
    {
        UsersDataManager account = UsersDataManager.instance;
        obj_shareBtn.Active = obj_tip.Active = false;
        AssetBundleLoader.LoadSprite(Friends.HeadPath(account.headID), img_userIcon);
        CommonFunc.LoadHeadFrame(img_userFrame, account.headFrame);
        txt_userName.Text = Markup.Plain(account.playUserData.userName);
        obj_share.Active = true;
    }
}
