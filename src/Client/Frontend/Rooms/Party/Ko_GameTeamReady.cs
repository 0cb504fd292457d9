using Sideline;

/// <summary>
/// The room in which a party gathers, as matchmaking sees it: it passes all news on to the script of its screen. The
/// custom room's screen carries one too.
/// </summary>
public sealed class Ko_GameTeamReady : KoUIBehaviour
{
    /// <summary>The one that is shown.</summary>
    public static Ko_GameTeamReady? instance { get => field.OrNull(); set; }

    private static readonly List<string> s_messages = [NotiConst.TeamReady_TeamInfoListUpdate];

    /// <summary>It is a custom room, with seats on both sides.</summary>
    public bool IsCustomMode;
    public TeamReadyCustomMode? customModePanel;

    /// <summary>Seats, friends and start of a party that is no custom room.</summary>
    public PartyPanel? Party;

    private MatchManager? _queue;

    private Ko_GameTeamReadyContext? Own => context as Ko_GameTeamReadyContext;

    public override void Open()
    {
        base.Open();
        if (context is Ko_GameTeamReadyContext { IsCustomMode: true })
        {
            GiveWayToCustomRoom();
        }
        else
        {
            if (PublicGameData.teamId == 0)
            {
                Own?.Purpose = PublicMatchData.PartyQueue;
            }

            Party?.Begin();
        }
    }

    public override void Reopen()
    {
        base.Reopen();
        if (PublicGameData.teamId == 0 && Own is { Purpose: not PublicMatchData.MatchGameMode.NONE and var purpose })
        {
            PublicMatchData.PartyQueue = purpose;
        }

        Party?.Begin();
    }

    public void HideReturnBtn() => TellScript("TeamReady_HideReturnBtn");

    public void ShowReturnBtn() => TellScript("TeamReady_ShowReturnBtn");

    public void FriendAgreeInvite(int uid) => TellScript("TeamReady_FriendAgreeInvite", uid);

    public void FriendRefuseInvite(int uid, string name) => TellScript("TeamReady_FriendRefuseInvite", uid, name);

    /// <summary>The party has entered a queue.</summary>
    public void ShowFightBtn(PublicMatchData.MatchGameMode mode) => HideReturnBtn();

    /// <summary>The party waits no longer.</summary>
    public void HideFightBtn()
    {
        facade.SendMessageCommand("TopMain_CamcelMatch");
        ShowReturnBtn();
    }

    /// <summary>Closes the room of a party that the user is no longer in.</summary>
    public void LeaveTeam()
    {
        PublicGameData.teamId = 0;
        _queue?.GetTeamFriendList?.Clear();
        Back();
    }

    public void OnClickLeave()
    {
        if (PublicGameData.teamId != 0)
        {
            HttpModule.instance.ExitRankTeam(PublicGameData.teamId, 0);
        }

        LeaveTeam();
    }

    public override void OnMessage(FacadeMessage message) => TellScript(message.Name, message.Body);

    internal static void TellScript(params object?[] nameAndValues)
        => Quorra.Util.CallMethod("Game", "EventSendMessage", nameAndValues);

    protected override void OnEnabled()
    {
        (instance, _queue) = (this, MatchManager.instance);
        _queue.CancelMatchEvent += HideFightBtn;
        _queue.GetMatchInfoEvent += ShowFightBtn;
        _queue.HasFriendDeleted += ShowFriends;
        RegisterMessage(this, s_messages);
    }

    protected override void OnDisabled()
    {
        instance = ReferenceEquals(instance, this) ? null : instance;
        _queue?.CancelMatchEvent -= HideFightBtn;
        _queue?.GetMatchInfoEvent -= ShowFightBtn;
        _queue?.HasFriendDeleted -= ShowFriends;
        RemoveMessage(this, s_messages);
    }

    private void ShowFriends() => Party?.ShowFriends();

    /// <summary>A guest gets the same screen as his host, and no second one if he sat in an empty one.</summary>
    private void GiveWayToCustomRoom()
    {
        context?.m_Behaviour = KoWinBehaviour.Close;
        reference--;
        Hide();
        UIContextMgr.RemoveCurrentContxt();
        UIContextMgr.Push(new Ko_GameCustomModeContext());
    }
}
