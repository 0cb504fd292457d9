/*
 * Builds the requests for quests, the quest shop, reward boxes, achievements and the sign-in
 * calendar. A method writes the command and its query into one string and passes it to Ask with
 * the caller's four optional callbacks, then returns what Ask returns, which can be null. The
 * session id comes from the caller as sid, not from the class's own Sid. Nothing is stored here,
 * so answers reach the caller through the callbacks alone.
 */
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>Daily quests, achievements and the sign-in calendar.</content>
public sealed partial class HttpModule
{
    public Request? GetQuestInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetQuestInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The id is text here, as for shop items and achievements, while boxes and days are numbers.
    /// </summary>
    public Request? SubmitQuest(
        string sid, string id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SubmitQuest?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    public Request? GetQuestShopItem(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetQuestShopItem?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? BuyQuestShopItem(
        string sid, string id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyQuestShopItem?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The parameter is id but the query key is boxid, so box 3 goes out as "&amp;boxid=3".
    /// </summary>
    public Request? ReceiveActiveBoxReward(
        string sid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveActiveBoxReward?sid={sid}&boxid={id}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Sends the same pairs as ReceiveActiveBoxReward. The command alone tells the two kinds of box
    /// apart, so the two methods can't stand in for each other even where box numbers match.
    /// </summary>
    public Request? ReceiveWeeklyBoxReward(
        string sid, int id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveWeeklyBoxReward?sid={sid}&boxid={id}", callBefore, callBack, callAfter, err);

    public Request? GetAchievementInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetAchievementInfo?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? SubmitAchievement(
        string sid, string id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SubmitAchievement?sid={sid}&id={id}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The command sent is ChangeAchieveTitle, not the method's name, so look for that when
    /// following the request in logs or on the back end.
    /// </summary>
    public Request? ChangeAchievement(
        string sid, string title_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ChangeAchieveTitle?sid={sid}&title_id={title_id}", callBefore, callBack, callAfter, err);

    public Request? GetSignInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetSignInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>Takes a day's reward of the sign-in calendar.</summary>
    public Request? SignUp(
        string sid, int day,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SignUp?sid={sid}&day={day}", callBefore, callBack, callAfter, err);
}
