using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>Friends, their notes, mail, other users and comments on characters.</content>
public sealed partial class HttpModule
{
    public Request? GetMailInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetMailInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? ReadMail(
        string sid, int mail_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReadMail?sid={sid}&mail_id={mail_id}", callBefore, callBack, callAfter, err);

    public Request? TakeMail(
        string sid, int mail_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"TakeMail?sid={sid}&mail_id={mail_id}", callBefore, callBack, callAfter, err);

    public Request? DelMail(
        string sid, int mail_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"DelMail?sid={sid}&mail_id={mail_id}", callBefore, callBack, callAfter, err);

    public Request? GetFriendList(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetFriendList?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetFriendApplyInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetFriendApplyInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>Asks for a friendship; the fragment reads "&amp;fuid=" and the player's id.</summary>
    public Request? ApplyFriend(
        string sid, string param,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ApplyFriend?sid={sid}{param}", callBefore, callBack, callAfter, err);

    /// <summary>Answers a wish for friendship; the fragment reads "&amp;fuid=" and the player's id.</summary>
    public Request? ReplyFriendApply(
        string sid, string param, int reply,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReplyFriendApply?sid={sid}{param}&reply={reply}", callBefore, callBack, callAfter, err);

    /// <summary>Asks for players whom the back end recommends as friends.</summary>
    public Request? GetPushFriends(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPushFriends?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? DeleteFriend(
        string sid, int fuid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"DeleteFriend?sid={sid}&fuid={fuid}", callBefore, callBack, callAfter, err);

    public Request? SearchUser(
        string name,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SearchUser?sid={Sid}&name={EscapedName(name)}", callBefore, callBack, callAfter, err);

    /// <summary>Sends a short note to a friend.</summary>
    public Request? SendPaper(
        string sid, int fuid, string title, string msg,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SendPaper?sid={sid}&fuid={fuid}&title={Escaped(title)}&msg={Escaped(msg)}",
            callBefore, callBack, callAfter, err);

    public Request? GetPaperInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPaperInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? ReadPaper(
        string sid, int index,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReadPaper?sid={sid}&index={index}", callBefore, callBack, callAfter, err);

    public Request? DelPaper(
        string sid, int index,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"DelPaper?sid={sid}&index={index}", callBefore, callBack, callAfter, err);

    public Request? GetFriendBaseInfo(int uid, OnReply? callback = null, OnAfter? callAfter = null)
        => Ask($"GetFriendBaseInfo?sid={Sid}&fuid={uid}", null, callback, callAfter, null);

    public Request? GetUserDetailInfo(
        string sid, int fuid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetUserDetailInfo?sid={sid}&fuid={fuid}", callBefore, callBack, callAfter, err);

    public Request? GetUserAccountInfo(
        string sid, int fuid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetUserAccountInfo?sid={sid}&fuid={fuid}", callBefore, callBack, callAfter, err);

    /// <summary>The fragment holds further pairs, each with its leading "&amp;".</summary>
    public Request? GetMultiUserPlayerInfo(
        string sid, string param,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetMultiUserPlayerInfo?sid={sid}{param}", callBefore, callBack, callAfter, err);

    public Request? GetFriendInviteInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getFriendInviteInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? SendWorldMsg(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SendWorldMsg?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? GetEvaluationInfo(
        string sid, string playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetEvaluationInfo?sid={sid}&playerid={playerid}", callBefore, callBack, callAfter, err);

    public Request? SendEvaluation(
        string sid, string playerid, string content,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SendEvaluation?sid={sid}&playerid={playerid}&content={Escaped(content)}",
            callBefore, callBack, callAfter, err);

    public Request? PraiseEvaluation(
        string sid, string playerid, string content_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"PraiseEvaluation?sid={sid}&playerid={playerid}&id={content_id}", callBefore, callBack, callAfter, err);
}
