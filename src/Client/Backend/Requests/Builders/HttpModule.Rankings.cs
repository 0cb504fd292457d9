using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;

/// <content>The ladder and the ranking lists.</content>
public sealed partial class HttpModule
{
    public void GetRankGameUserInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRankGameUserInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetRankGameStageInfo(
        string sid, int stage,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRankGameStageInfo?sid={sid}&stage={stage}", callBefore, callBack, callAfter, err);

    public void RankGameFriendList(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"RankGameFriendList?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetUserRankGames(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetUserRankGames?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetSeasonHistory(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetSeasonHistory?sid={Sid}", callBefore, callBack, callAfter, err);

    public void CoinRankInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"CoinRankInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetWinRankList(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetWinRankList?sid={sid}", callBefore, callBack, callAfter, err);

    public void GetMVPRankInfo(
        string pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetMVPRankInfo?sid={Sid}&pos={pos}", callBefore, callBack, callAfter, err);

    public void GetQualifyingRankInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetQualifyingRankInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public void GetWinNumRankInfo(
        string pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetWinNumRankInfo?sid={Sid}&pos={pos}", callBefore, callBack, callAfter, err);

    public void GetWinRateRankInfo(
        string pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetWinRateRankInfo?sid={Sid}&pos={pos}", callBefore, callBack, callAfter, err);
}
