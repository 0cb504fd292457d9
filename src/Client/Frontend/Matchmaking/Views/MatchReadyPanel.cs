using Sideline;

/// <summary>The window of a match that was found. It passes its messages on to its script, which draws.</summary>
public sealed class MatchReadyPanel : KoWINUIBehaviour
{
    public static MatchReadyPanel? instance;

    private static readonly List<string> s_messages =
    [
        NotiConst.Match_Panel_StartGame,
        NotiConst.Match_Panel_IEnumerator_Slider_Down,
        NotiConst.Match_Panel_Hiding_Slider,
        NotiConst.Match_Panel_Init_3V3Guide_Panel,
        NotiConst.Match_Panel_Init_3V3Guide_ChangBtnListen,
        NotiConst.Match_Panel_Init_3V3Guide_RevertBtnListen,
    ];

    public override void Open()
    {
        base.Open();
        Vibrate();
        if (Scene.Active.Name is "gamemain" or "gameMain")
        {
            AudioManager.Instance.PlayClip("MatchSuccess");
        }
    }

    public override void OnMessage(FacadeMessage message) => Quorra.Util.CallMethod(
        "Game",
        "EventSendMessage",
        message.Name == NotiConst.Match_Panel_IEnumerator_Slider_Down ? [message.Name, message.Body] : [message.Name]);

    /// <summary>Calls a player who may be looking elsewhere.</summary>
    internal static void Vibrate()
    {
        if (GlobalConfigureManager.OPEN_VIBRATION)
        {
            NativeUtility.instance?.Vibrate(2);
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
}
