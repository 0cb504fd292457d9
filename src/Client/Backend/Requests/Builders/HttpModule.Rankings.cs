/*
 * Builds the requests for the user's ladder standing, past seasons and the ranking lists. The
 * methods format one command string each and leave sending and callbacks to Ask, whose result may
 * be null. They differ in where the session comes from: those with a sid parameter send what the
 * caller gives, the others read the class's Sid while the string is built. Nothing is sorted or
 * cached here, so a list is asked for again on each call.
 */
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>The ladder and the ranking lists.</content>
public sealed partial class HttpModule
{
    public Request? GetRankGameUserInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRankGameUserInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The stage is a number given by the caller. It is not read from the user's own data, so a
    /// stage other than the user's can be asked for.
    /// </summary>
    public Request? GetRankGameStageInfo(
        string sid, int stage,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetRankGameStageInfo?sid={sid}&stage={stage}", callBefore, callBack, callAfter, err);

    public Request? RankGameFriendList(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"RankGameFriendList?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetUserRankGames(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetUserRankGames?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Has no sid parameter: the session is Sid as it stands at the moment of the call. The first
    /// argument is therefore already a callback, unlike in GetUserRankGames.
    /// </summary>
    public Request? GetSeasonHistory(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetSeasonHistory?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? CoinRankInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"CoinRankInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? LevelRankInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"LevelRankInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? GetWinRankList(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetWinRankList?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The pos filter is text and is always sent. An empty pos leaves "&amp;pos=" with no value in
    /// the query, it does not drop the key.
    /// </summary>
    public Request? GetMVPRankInfo(
        string pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetMVPRankInfo?sid={Sid}&pos={pos}", callBefore, callBack, callAfter, err);

    public Request? GetQualifyingRankInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetQualifyingRankInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Takes pos as GetMVPRankInfo does. GetWinRankList is a separate command, which takes the
    /// caller's sid and has no pos.
    /// </summary>
    public Request? GetWinNumRankInfo(
        string pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetWinNumRankInfo?sid={Sid}&pos={pos}", callBefore, callBack, callAfter, err);

    public Request? GetWinRateRankInfo(
        string pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetWinRateRankInfo?sid={Sid}&pos={pos}", callBefore, callBack, callAfter, err);
}
