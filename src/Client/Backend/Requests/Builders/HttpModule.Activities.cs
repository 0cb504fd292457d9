using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>Activities and their rewards.</content>
public sealed partial class HttpModule
{
    public Request? GetLevelActivityInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetLevelActivityInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? ReceiveLevelActivityReward(
        string sid, int level,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveLevelActivityReward?sid={sid}&level={level}", callBefore, callBack, callAfter, err);

    public Request? getUserMonthCardInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getUserMonthCardInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? WinReward(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"WinReward?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetWinReward(
        string sid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getWinReward?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    public Request? GetPayActivityInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPayActivityInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? ReceiveFirstPayReward(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveFirstPayReward?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? GetResearchUserInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getResearchUserInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? ReceiveResearchReward(
        string sid, int day,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveResearchReward?sid={sid}&day={day}", callBefore, callBack, callAfter, err);

    public Request? GetSignUpExtraReward(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetSignUpExtraReward?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetLimitLoginRewardsInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getLimitLoginRewardsInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetLimitLoginRewards(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getLimitLoginRewards?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? UseGift(
        string sid, string code,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"UseGift?sid={sid}&code={Escaped(code)}", callBefore, callBack, callAfter, err);

    public Request? GetInGameGuideInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetInGameGuideInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? ReceiveInGameGuideReward(
        string sid, int step,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveInGameGuideReward?sid={sid}&step={step}", callBefore, callBack, callAfter, err);

    /// <summary>Asks for the rewards of the guide: it has nothing to do with guilds.</summary>
    public Request? GetGuildRewardInfo(OnReply? callback = null)
        => Ask($"GetGuideInfo?sid={Sid}", null, callback, null, null);

    public Request? ReceiveGuideReward(int id, OnReply? callback = null, OnAfter? callAfter = null)
        => Ask($"ReceiveGuideReward?sid={Sid}&id={id}", null, callback, callAfter, null);

    public Request? GetGameModeActivity(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGameModeActivity?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? GetLuckDrawInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetLuckDrawInfo?sid={Sid}&udid={PublicDataManager.GetUdid()}", callBefore, callBack, callAfter, err);

    public Request? PumpLuckDraw(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"PumpLuckDraw?sid={Sid}&udid={PublicDataManager.GetUdid()}", callBefore, callBack, callAfter, err);

    public Request? GetGameShareInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGameShareInfo?sid={Sid}", callBefore, callBack, callAfter, err);
}
