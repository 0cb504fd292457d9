using Sideline;

/// <summary>Asks about an invitation, and refuses it when its seconds have run out.</summary>
public sealed class MatchInvitePanel : KoWINUIBehaviour
{
    public static MatchInvitePanel? instance;

    private static readonly List<string> s_messages
        = [NotiConst.Match_Invite_NumberDown, NotiConst.Match_ChangePos_NumberDown];

    public Label txt_content = null!;
    public Label txt_title = null!;
    public Label txt_downTipForRefuse = null!;
    public Button btn_agree = null!;
    public Button btn_refuse = null!;
    public Button btn_cancel = null!;
    public Action? agreeCall;
    public Action? refuseCall;
    public Action? cancelCall;
    public bool isCancel;

    public MatchInvitePanelContext? wcontext => context as MatchInvitePanelContext;

    public override void Open()
    {
        base.Open();
        MatchInvitePanelContext asked = wcontext ?? new MatchInvitePanelContext();
        (txt_content.Text, txt_title.Text, txt_downTipForRefuse.Text) = (asked.content, asked.title, "");
        (agreeCall, refuseCall, cancelCall, isCancel)
            = (asked.argeeCall, asked.refuseCall, asked.cancelCall, asked.isCancel);
        ShowButtons(answers: !isCancel, cancel: isCancel);
    }

    public override void Close()
    {
        base.Close();
        (agreeCall, refuseCall, cancelCall, isCancel) = (null, null, null, false);
        ShowButtons(answers: false, cancel: false);
    }

    public void ShowCancel() => ShowButtons(answers: false, cancel: true);

    public void ShowAgreeAndRefuse() => ShowButtons(answers: true, cancel: false);

    public void SetNumberDown(string seconds) => CountDown("{0}秒后将自动拒绝邀请", seconds);

    /// <summary>The seconds of a wish to change seats.</summary>
    public void SetChangePosNumberDown(string seconds) => CountDown("{0}秒后将自动取消申请", seconds);

    public void OnClickAgree() => Answer(agreeCall);

    public void OnClickRefuse() => Answer(refuseCall);

    public void OnClickCancel() => Answer(cancelCall);

    public override void OnMessage(FacadeMessage message)
    {
        if (message.Name == NotiConst.Match_Invite_NumberDown)
        {
            SetNumberDown($"{message.Body}");
        }
        else
        {
            SetChangePosNumberDown($"{message.Body}");
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, s_messages);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        instance = ReferenceEquals(instance, this) ? null : instance;
        RemoveMessage(this, s_messages);
    }

    private void ShowButtons(bool answers, bool cancel)
    {
        btn_agree.Object.Active = btn_refuse.Object.Active = answers;
        btn_cancel.Object.Active = cancel;
    }

    private void CountDown(string key, string seconds)
    {
        txt_downTipForRefuse.Text = string.Format(Localization.Localize(key), seconds);
        if (int.Parse(seconds) < 1)
        {
            OnClickRefuse();
        }
    }

    private void Answer(Action? action)
    {
        action?.Invoke();
        Back();
    }
}
