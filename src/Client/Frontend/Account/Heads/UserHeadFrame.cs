/// <summary>The screen on which the user chooses the head that others see, and the frame around it.</summary>
public sealed class UserHeadFrame : KoUIBehaviour
{
    public ChangeUserHeadFrame Picker = null!;

    /// <summary>Asks which frames the account has, and opens the screen. A card that leads here comes back after it.</summary>
    public static void Enter() => Present?.Ask(
        Http.GetUserHeadFrameInfo(Sid, UserHeadFrameDataHandler.ParseAllHeadFrameInfo),
        _ =>
        {
            if (ZanraGame_Main.instance?.myUserInfo?.context is { } card)
            {
                KoPOPWINMgr.ClosePOPWinInsertToMainUI(card);
            }

            UIContextMgr.Push(new UserHeadFrameContext());
        });

    public override void Refresh() => Picker.ShowHeadFrameInfo();
}
