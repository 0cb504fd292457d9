using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>The user's profile and his session.</content>
public sealed partial class HttpModule
{
    public Request? SetUserName(
        string sid, string name, int iconid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SetUserName?sid={sid}&name={EscapedName(name)}&iconid={iconid}&ipv6={PublicDataManager.GetIPv6()}",
            callBefore, callBack, callAfter, err);

    public Request? ChangeUserName(
        string sid, string name,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangeUserName?sid={sid}&name={EscapedName(name)}", callBefore, callBack, callAfter, err);

    public Request? ChangeIcon(
        string sid, int iconid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangeIcon?sid={sid}&iconid={iconid}", callBefore, callBack, callAfter, err);

    public Request? GetUserHeadFrameInfo(string sid, OnReply? successCallbackFun = null, OnAfter? callAfter = null)
        => Ask($"GetUserHeadFrameInfo?sid={sid}", null, successCallbackFun, callAfter, null);

    public Request? ChangeHeadFrame(
        string sid, int frame,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangeHeadFrame?sid={sid}&frame={frame}", callBefore, callBack, callAfter, err);

    public Request? SelectInitRole(
        string sid, int role,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SelectInitRole?sid={sid}&side={role}", callBefore, callBack, callAfter, err);

    public Request? GameMainInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GameMainInfo?sid={sid}&udid={PublicDataManager.GetUdid()}", callBefore, callBack, callAfter, err);

    public Request? GetTopMainInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => SocketGet($"GetTopMainInfo?sid={Sid}", false, callBefore, callBack, callAfter, err);

    public Request? Heartbeat(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask("Heartbeat?", callBefore, callBack, callAfter, err);

    /// <summary>Reports where in the lobby the user was last; the first four digits name the screen.</summary>
    public void LastOperation(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
    {
        if (SceneData.LayoutOperation is { Length: >= 4 } operation)
        {
            Ask($"LastOperation?sid={Sid}&op={operation}&scene={operation[..4]}", callBefore, callBack, callAfter, err);
        }
    }

    public Request? AccountLogout(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"AccountLogout?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? BindGuestUser(
        string guestsdkuid, string newsdkuid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BindGuestUser?guestsdkuid={guestsdkuid}&newsdkuid={newsdkuid}&sid={Sid}",
            callBefore, callBack, callAfter, err);

    public Request? IssueFeedback(
        string sid, string content,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"IssueFeedback?sid={sid}&device={PublicDataManager.GetDevice_Model()}&name={Escaped(User.userName)}"
                + $"&content={Escaped(content)}",
            callBefore, callBack, callAfter, err);

    /// <summary>Asks for the notices since the last one; nothing is sent before the login.</summary>
    public void GetNotice(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
    {
        if (Sid.Length > 0)
        {
            SocketGet(
                $"GetNotice?sid={Sid}&tag={PublicGameData.NoticeTag}&channel={PublicDataManager.GetChannel()}",
                false, callBefore, callBack, callAfter, err);
        }
    }

    /// <summary>Asks whether the session still holds; nothing is sent before the login.</summary>
    public void CheckIfTimeOut(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
    {
        if (Sid.Length > 0)
        {
            SocketGet($"CheckIfTimeOut?sid={Sid}", false, callBefore, callBack, callAfter, err);
        }
    }
}
