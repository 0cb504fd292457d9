/// <summary>
/// A seat in the window of a found match. Each passes every seat's news on: the script compares the seats.
/// </summary>
public sealed class KoMatch3V3PanelSlot : View
{
    private static readonly List<string> s_messages =
        [NotiConst.Match_3V3Slot_Panel_SetPlayerConnect, NotiConst.Match_3V3Slot_Panel_SetPlayerSlot];

    /// <summary>0 to 2 on one side, 3 to 5 on the other.</summary>
    public int index;

    public override void OnMessage(FacadeMessage message) => Quorra.Util.CallMethod(
        "Game",
        "EventSendMessage",
        message.Name == NotiConst.Match_3V3Slot_Panel_SetPlayerConnect
            ? [message.Name, message.Body, index]
            : [message.Name, message.Body]);

    protected override void OnCreated() => RegisterMessage(this, s_messages);

    protected override void OnDestroyed() => RemoveMessage(this, s_messages);
}
