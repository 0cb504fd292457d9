/// <summary>Keeps the last word on the state of an update, for a label.</summary>
public sealed class AppView : View
{
    private static readonly List<string> s_messages =
        [NotiConst.UpdateMessage, NotiConst.UpdateExtract, NotiConst.UpdateDownload, NotiConst.UpdateProgress];

    /// <summary>The text to show.</summary>
    public string message { get; private set; } = "";

    /// <inheritdoc/>
    public override void OnMessage(FacadeMessage message) => this.message = message.Body?.ToString() ?? "";

    /// <inheritdoc/>
    protected override void OnCreated() => RegisterMessage(this, s_messages);

    /// <inheritdoc/>
    protected override void OnDestroyed() => RemoveMessage(this, s_messages);
}
