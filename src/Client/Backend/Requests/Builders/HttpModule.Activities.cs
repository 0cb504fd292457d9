using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;

/// <content>Activities and their rewards.</content>
public sealed partial class HttpModule
{
    public void GetLevelActivityInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetLevelActivityInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void ReceiveLevelActivityReward(
        string sid, int level,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveLevelActivityReward?sid={sid}&level={level}", callBefore, callBack, callAfter, err);

    public void getUserMonthCardInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getUserMonthCardInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public void WinReward(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"WinReward?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetWinReward(
        string sid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getWinReward?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    public void GetPayActivityInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPayActivityInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public void ReceiveFirstPayReward(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveFirstPayReward?sid={Sid}", callBefore, callBack, callAfter, err);

    public void GetResearchUserInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getResearchUserInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void ReceiveResearchReward(
        string sid, int day,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveResearchReward?sid={sid}&day={day}", callBefore, callBack, callAfter, err);

    public void GetSignUpExtraReward(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetSignUpExtraReward?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetLimitLoginRewardsInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getLimitLoginRewardsInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetLimitLoginRewards(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"getLimitLoginRewards?sid={sid}", callBefore, callBack, callAfter, err);

    public void UseGift(
        string sid, string code,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"UseGift?sid={sid}&code={Escaped(code)}", callBefore, callBack, callAfter, err);

    public void GetInGameGuideInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetInGameGuideInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void ReceiveInGameGuideReward(
        string sid, int step,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveInGameGuideReward?sid={sid}&step={step}", callBefore, callBack, callAfter, err);

    /// <summary>Asks for the rewards of the guide: it has nothing to do with guilds.</summary>
    public void GetGuildRewardInfo(OnReply? callback = null)
        => Ask($"GetGuideInfo?sid={Sid}", null, callback, null, null);

    public void ReceiveGuideReward(int id, OnReply? callback = null, OnAfter? callAfter = null)
        => Ask($"ReceiveGuideReward?sid={Sid}&id={id}", null, callback, callAfter, null);

    public void GetGameModeActivity(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGameModeActivity?sid={Sid}", callBefore, callBack, callAfter, err);

    public void GetLuckDrawInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetLuckDrawInfo?sid={Sid}&udid={PublicDataManager.GetUdid()}", callBefore, callBack, callAfter, err);

    public void PumpLuckDraw(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"PumpLuckDraw?sid={Sid}&udid={PublicDataManager.GetUdid()}", callBefore, callBack, callAfter, err);

    public void GetGameShareInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetGameShareInfo?sid={Sid}", callBefore, callBack, callAfter, err);
}
