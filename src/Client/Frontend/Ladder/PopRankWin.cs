using Sideline;

/// <summary>Tells of a promotion, a demotion or a series, beside the stage's emblem. Its script fills it.</summary>
public sealed class PopRankWin : KoWINUIBehaviour
{
    public Label txt_Message = null!;
    public Label txt_title = null!;
    public DrawingView promotion_icon = null!;
    public DrawingView promotionNum_icon = null!;
    public LuaTarget luatarget = null!;

    public override void Open()
    {
        base.Open();
        if (context is PopRankWinWContext wcontext)
        {
            luatarget.InvokeLuaMethod("Open", wcontext.msg, wcontext.title, wcontext.stage);
        }
    }

    public void OnclickClose() => Back();

    public void OnClickOK() => Back();
}
