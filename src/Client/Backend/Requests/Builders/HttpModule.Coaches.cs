using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>Coaches and their pages.</content>
public sealed partial class HttpModule
{
    public Request? GetCoachInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetCoachInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? ComposeCoach(
        string sid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ComposeCoach?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    public Request? BuyCoach(
        string sid, int id, int type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BuyCoach?sid={sid}&id={id}&type={type}&old_accountid={PublicDataManager.GetOldAccountID()}",
            callBefore, callBack, callAfter, err);

    public Request? EquipAssistCoach(
        string sid, int page, int insid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"EquipAssistCoach?sid={sid}&page={page}&insid={insid}", callBefore, callBack, callAfter, err);

    public Request? BuyCoachPage(
        string sid, int cost_type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BuyCoachPage?sid={sid}&cost_type={cost_type}&old_accountid={PublicDataManager.GetOldAccountID()}",
            callBefore, callBack, callAfter, err);

    public Request? ModifyCoachPageName(
        string sid, int page, string name,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ModifyCoachPageName?sid={sid}&page={page}&name={Escaped(name)}", callBefore, callBack, callAfter, err);

    public Request? ChangeCoachByPage(
        string sid, int page, int coach_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangeCoachByPage?sid={sid}&page={page}&coach_id={coach_id}", callBefore, callBack, callAfter, err);

    public Request? ComposeAssistCoach(
        string sid, int insid1, int insid2, int insid3, int insid4, int insid5,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"ComposeAssistCoach?sid={sid}&insid1={insid1}&insid2={insid2}&insid3={insid3}&insid4={insid4}"
                + $"&insid5={insid5}",
            callBefore, callBack, callAfter, err);
}
