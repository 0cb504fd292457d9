using Sideline;

/// <summary>Says how long the user may not queue.</summary>
public sealed class MatchInvalidMatch : KoWINUIBehaviour
{
    public static MatchInvalidMatch? instance;

    private static readonly List<string> s_messages = [NotiConst.Match_invalid_content];

    public Label txt_content = null!;

    public MatchInvalidMatchContext? wcontext => context as MatchInvalidMatchContext;

    public override void Open()
    {
        base.Open();
        SetInvalidContent(wcontext?.content ?? "");
    }

    public void SetInvalidContent(string content) => txt_content.Text = content;

    public void OnClickClosePanel() => Back();

    public override void OnMessage(FacadeMessage message) => SetInvalidContent($"{message.Body}");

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
}
