using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;
using Push = HqFuncSocket.MatchStatusKey;

/// <summary>
/// Follows the back end's pushes for as long as the user is in the lobby: from the queue through the ready check to
/// the ready room, and his party and the lobby's news. Queues are started by the scripts' LuaMatchManager. What is
/// empty here is a place for scripts to hook in.
/// </summary>
[Patchable]
public sealed partial class MatchManager : View
{
    /// <summary>The user is in the lobby. Outside it the match channel is silent.</summary>
    public static bool isActived = true;

    private static MatchManager? instance_;

    // Kept for the scripts.
    public int type;
    public int myIndex;
    public int teamId;
    public LuaTable? luaTable;
    public bool sixMatchAllReady;
    public bool preessHome;
    public bool IsGameFocus = true;
    public bool IsApplicationPause;

    public static MatchManager instance => instance_ = instance_.OrNull() ?? Scene.Find<MatchManager>() ?? Create();

    /// <summary>The scripts, once they run.</summary>
    private static LuaScriptMgr? Scripts => LuaScriptMgr.Instance is { IsOpen: true } scripts ? scripts : null;

    private static Ko_GameTeamReady? PartyRoom => Ko_GameTeamReady.instance;

    private static TopMain? VisibleTopBar
        => TopMain.Instance is { Object.ActiveInScene: true } bar ? bar : null;

    /// <summary>Whether there is no manager; asking creates none.</summary>
    public static bool IsEmpty() => instance_ == null;

    /// <summary>The lobby begins. Nothing is to be done, unless a script takes its place.</summary>
    public static void Init()
    {
    }

    /// <summary>Switching off ends the manager, and the chat unless the user goes to watch a match.</summary>
    public static void SetIsActived(bool active)
    {
        isActived = active;
        if (active || instance_.OrNull() is not { } manager)
        {
            return;
        }

        manager.StopRoutines();
        if (!PublicMatchData.Watch_Mode)
        {
            HqChatSocket.CloseIfOpen();
        }

        manager.Object.DestroyNow();
        instance_ = null;
        LoadingBarUI.DestroyInstance();
        Localization.Destroy();
    }

    /// <summary>Has the function socket bring its pushes here.</summary>
    public void RegisterEvent()
    {
        HqFuncSocket socket = HqFuncSocket.instance;
        socket.AddMatchSocketMsg(Push.LuaScriptUpdate, null, OnGetLuaScript);
        foreach ((Push key, HqSocket.CallBackData handler) in PushTable())
        {
            // Screens listen for the top bar's news too.
            socket.RemoveMatchSocketDic(key, null, handler);
            socket.AddMatchSocketMsg(key, null, handler, addCallBack: key == Push.TopMainUpdate);
        }
    }

    /// <summary>Registers the pushes anew in two seconds.</summary>
    public IEnumerator OnRegisterSocketMsg()
    {
        yield return Wait.Seconds(2);
        RegisterEvent();
    }

    /// <summary>Runs the scripts that the back end has pushed. This goes on when the manager has ended.</summary>
    public void OnGetLuaScript(string data) => TimelyLuaPush.RunPushed(data);

    /// <summary>Runs a script's text, for a developer.</summary>
    public void LocalTest(string script) => LuaManager?.DoString(script);

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void OnSuccessInitConnect()
    {
    }

    /// <summary>The player has left the application. No account service is attached that would want to know.</summary>
    public void UploadSdkInfo()
    {
    }

    /// <summary>Asks four times, a second apart, what has become of the party meanwhile.</summary>
    public IEnumerator OnStayGetRankGameTeamInfo()
    {
        for (int asked = 0; asked < 4 && PublicGameData.teamId != 0; asked++)
        {
            HttpModule.instance.GetRankGameTeamInfo(PublicGameData.teamId);
            yield return Wait.Seconds(1);
        }
    }

    public void SetRed(Widget graphic) => Tint(graphic, 192, 5, 11);

    public void SetBordRed(Widget graphic) => Tint(graphic, 192, 5, 11);

    public void SetBordRed1(Widget graphic) => Tint(graphic, 84, 0, 0);

    public void SetBlack(Widget graphic) => Tint(graphic, 0, 0, 0);

    public void SetWhite(Widget graphic) => Tint(graphic, 255, 255, 255);

    protected override void OnCreated()
    {
        instance_ = this;
        matchReadyProtect = false;
        Revert3V3MultyRobotMatchFun();
        Revert3V3SingleRobotMatchFun();
        RegisterEvent();
    }

    protected override void OnFrame()
    {
        if (Input.WasPressed(Key.Escape))
        {
            PublicGameData.IfBackHome = false;
        }
    }

    protected override void OnPause(bool paused)
    {
        IsApplicationPause = paused;
        if (paused && PublicGameData.IfBackHome)
        {
            UploadSdkInfo();
            (IsGameFocus, IsApplicationPause) = (true, false);
        }
        else
        {
            HttpModule.instance.CheckIfTimeOut();
            if (PublicGameData.teamId != 0 && UIContextMgr.GetCurrentUIContext() is Ko_GameTeamReadyContext)
            {
                Run(OnStayGetRankGameTeamInfo());
            }
        }

        PublicGameData.IfBackHome = true;
    }

    protected override void OnFocus(bool focused) => IsGameFocus = focused;

    protected override void OnDestroyed()
    {
        if (!HqFuncSocket.IsCreate)
        {
            return;
        }

        foreach ((Push key, HqSocket.CallBackData handler) in PushTable())
        {
            HqFuncSocket.instance.RemoveMatchSocketDic(key, null, handler);
        }
    }

    private static MatchManager Create()
    {
        SceneObject home = new(nameof(MatchManager));
        home.Persist();
        return home.Add<MatchManager>();
    }

    /// <summary>The details of a push's elements as one, in which later values have replaced earlier ones.</summary>
    private static JObject DetailOf(string push)
    {
        JObject all = [];
        foreach (JProperty member in Reply.Details(push).OfType<JObject>().SelectMany(detail => detail.Properties()))
        {
            all[member.Name] = member.Value;
        }

        return all;
    }

    private static void Tell(string message, object? body = null) => facade.SendMessageCommand(message, body);

    private static void TellScripts(params object?[] nameAndValues)
        => Quorra.Util.CallMethod("Game", "EventSendMessage", nameAndValues);

    private static void Toast(string key) => CommonFunc.ShowFloatEffect(Localization.Localize(key));

    private static void Tint(Widget graphic, int red, int green, int blue)
    {
        Color colour = new(red / 255f, green / 255f, blue / 255f, 1);
        switch (graphic)
        {
            case Label label:
                label.Tint = colour;
                break;
            case DrawingView drawing:
                drawing.Tint = colour;
                break;
            case PictureView picture:
                picture.Tint = colour;
                break;
            case Bar bar:
                bar.Tint = colour;
                break;
        }
    }

    private (Push Key, HqSocket.CallBackData Handler)[] PushTable() =>
    [
        (Push.WaitMatch, OnSuccessWaitMatch),
        (Push.Matching, OnSuccessMatching),
        (Push.MatchingReady, OnSuccessMatchingReady),
        (Push.SixMatchingReady, OnSuccessSixMatchingReady),
        (Push.CancelReady, OnSuccessCancelReady),
        (Push.CancelMatch, OnSuccessCancelMatch),
        (Push.FriendInvitePop, OnFriendInvitePop),
        (Push.FriendReply, OnSuccessFriendReply),
        (Push.FriendInvite, OnSuccessFriendInvite),
        (Push.GetTeamList, OnSuccessGetTeamList),
        (Push.TeamRank, OnSuccessTeamRank),
        (Push.TeamCancel, OnSuccessTeamCancel),
        (Push.StartTeamMatch, OnSuccessStartTeamMatch),
        (Push.ReplyInvite, OnSuccessReplyInvite),
        (Push.FourMatchingReady, OnSuccessFourMatchingReady),
        (Push.TopMainUpdate, OnTopMainMsgUpdate),
        (Push.InvalidMatch, InvalidMatch),
        (Push.PopTeamMatch, PopTeamMatch),
        (Push.TagUpdate, GameMainTagUpdate),
        (Push.StartTeamRoomGame, OnSuccessStartTeamRoomGame),
        (Push.GuildNotice, OnGuildNotice),
    ];
}
