/// <summary>
/// The window with an invitation to accept or refuse, or with a wish of the user's own that he can take back.
/// </summary>
public sealed class MatchInvitePanelContext : WUIContext
{
    private const string Template = "assets/zanralobby/res/prefab/popwin/popwinii/InvitePanel.prefab";
    private const string Layer = "ZanraGame_Main/POP2";

    public string content = "";
    public string title = "";
    public Action? argeeCall;
    public Action? refuseCall;
    public Action? cancelCall;

    /// <summary>It has only the button that takes back.</summary>
    public bool isCancel;

    public MatchInvitePanelContext(string content, string title, Action? agree, Action? refuse)
        : base(Template, [Layer, "Ko_GameResult/POP2"])
    {
        (this.content, this.title, argeeCall, refuseCall) = (content, title, agree, refuse);
    }

    public MatchInvitePanelContext(string content, string title, Action? cancel)
        : this()
    {
        (this.content, this.title, cancelCall, isCancel) = (content, title, cancel, true);
    }

    public MatchInvitePanelContext()
        : base(Template, [Layer])
    {
    }
}
