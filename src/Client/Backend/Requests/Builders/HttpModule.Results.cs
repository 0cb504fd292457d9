/*
 * Asks for the result of a finished match, the feedback on it and the people usually played with,
 * and sends the user's own feedback. Each method hands one command string to Ask. The last three
 * take only a reply and an after callback.
 */
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>What is known of finished matches.</content>
public sealed partial class HttpModule
{
    /// <summary>
    /// Sends GetBattleResult, not the method's name. The guid picks the match.
    /// </summary>
    public Request? GetBattleEndInfo(
        string sid, string guid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetBattleResult?sid={sid}&guid={guid}", callBefore, callBack, callAfter, err);

    public Request? SetBattleFeedback(
        int fuid, int feedback,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SetBattleFeedback?sid={Sid}&fuid={fuid}&feedback={feedback}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Passes null for the before and refusal callbacks, so a caller can't hook a refusal through
    /// this method.
    /// </summary>
    public Request? GetBattleFeedback(string sid, OnReply? successCallbackFun = null, OnAfter? callAfter = null)
        => Ask($"GetBattleFeedback?sid={sid}", null, successCallbackFun, callAfter, null);

    public Request? GetBattleInformation(string sid, OnReply? successCallbackFun = null, OnAfter? callAfter = null)
        => Ask($"GetBattleInformation?sid={sid}", null, successCallbackFun, callAfter, null);

    public Request? GetUsualPlayers(string sid, OnReply? successCallbackFun = null, OnAfter? callAfter = null)
        => Ask($"GetUsualPlayers?sid={sid}", null, successCallbackFun, callAfter, null);
}
