/*
 * Builds the requests for learning, buying and equipping skills, for training players, for
 * experience potions and for the advanced training. All of them end in Ask, which gets the command
 * string and the callbacks and may return null. The older-style methods take sid from the caller,
 * the rest read the class's Sid during the call. Several advanced training commands differ from
 * their method names, and SetAdvanceTrainningInfo sends one that begins with Get, so trace
 * requests by the command text.
 */
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>Skills and training.</content>
public sealed partial class HttpModule
{
    /// <summary>
    /// Besides the arguments it sends old_accountid, read from PublicDataManager at the time of the
    /// call. This is a different command from TrainingPlayer, which takes a book instead of a
    /// project and a cost type.
    /// </summary>
    public Request? TrainPlayer(
        string sid, int playerid, int projectid, int cost_type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"TrainPlayer?sid={sid}&playerid={playerid}&projectid={projectid}&cost_type={cost_type}"
                + $"&old_accountid={PublicDataManager.GetOldAccountID()}",
            callBefore, callBack, callAfter, err);

    /// <summary>
    /// The callback parameter is the reply handler. Null is passed for the before and refusal
    /// handlers, so neither can be set from here.
    /// </summary>
    public Request? GetPlayerSkillInfo(string sid, int playerid, OnReply? callback = null, OnAfter? callAfter = null)
        => Ask($"GetPlayerSkillInfo?sid={sid}&playerid={playerid}", null, callback, callAfter, null);

    /// <summary>
    /// Like GetPlayerSkillInfo, but without a playerid, so the request isn't limited to one player.
    /// </summary>
    public Request? GetAllSkillInfo(string sid, OnReply? callback = null, OnAfter? callAfter = null)
        => Ask($"GetAllSkillInfo?sid={sid}", null, callback, callAfter, null);

    /// <summary>
    /// The day and pos arguments are both plain numbers side by side, as are the two before them.
    /// The compiler won't notice a swap, so name the arguments when calling.
    /// </summary>
    public Request? BuySkillSlot(
        string sid, int playerid, int skill_type, int day, int pos,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BuySkillSlot?sid={sid}&playerid={playerid}&skill_type={skill_type}&day={day}&pos={pos}",
            callBefore, callBack, callAfter, err);

    /// <summary>
    /// Names the skill by both skill_type and skill_id, and says through cost_type how it is paid
    /// for. The price itself is not sent.
    /// </summary>
    public Request? LearnSkill(
        string sid, int playerid, int skill_type, int skill_id, int cost_type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"LearnSkill?sid={sid}&playerid={playerid}&skill_type={skill_type}&skill_id={skill_id}"
                + $"&cost_type={cost_type}",
            callBefore, callBack, callAfter, err);

    /// <summary>
    /// One command serves both putting a skill on and taking it off. The request doesn't say which
    /// is meant, so a caller has to learn the outcome from the reply.
    /// </summary>
    public Request? EquipOrOffSkill(
        string sid, int playerid, int skill_type, int skill_id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"EquipOrOffSkill?sid={sid}&playerid={playerid}&skill_type={skill_type}&skill_id={skill_id}",
            callBefore, callBack, callAfter, err);

    public Request? GetSkillData(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetSkillData?sid={Sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The fuid names the other user and the three numbers his players. All three keys are sent
    /// even if a number is 0.
    /// </summary>
    public Request? GetOpponentSkill(
        int fuid, int player1, int player2, int player3,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"GetOpponentSkill?sid={Sid}&fuid={fuid}&player1={player1}&player2={player2}&player3={player3}",
            callBefore, callBack, callAfter, err);

    public Request? GetExpPotion(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetExpPotion?sid={sid}", callBefore, callBack, callAfter, err);

    public Request? UseExpPotion(
        string sid, int playerid, int potionkey,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"UseExpPotion?sid={sid}&playerid={playerid}&potionkey={potionkey}",
            callBefore, callBack, callAfter, err);

    /// <summary>
    /// Sends GetAdvanceRewardInfo, with no section. GetAdvanceTrainningRewardInfo has the closer
    /// name but sends GetAdvanceRewardList for one section.
    /// </summary>
    public Request? GetAdvanceTrainningInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetAdvanceRewardInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    /// <summary>Reports the stages of a section of the advanced training.</summary>
    public Request? SetAdvanceTrainningInfo(
        int section, int stage1, int stage2, int stage3,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"GetAdvanceInfo?sid={Sid}&section={section}&stage1={stage1}&stage2={stage2}&stage3={stage3}",
            callBefore, callBack, callAfter, err);

    public Request? GetAdvanceTrainningRewardInfo(
        int section,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetAdvanceRewardList?sid={Sid}&section={section}", callBefore, callBack, callAfter, err);

    public Request? GetPlayerTrainingInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetPlayerTrainingInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    public Request? GetTrainingBooks(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetTrainingBooks?sid={Sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// A null use_book is written as nothing, so the query ends in "&amp;use_book=": the key is
    /// still sent, with an empty value.
    /// </summary>
    public Request? TrainingPlayer(
        int playerID, string? use_book,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"TrainingPlayer?sid={Sid}&playerid={playerID}&use_book={use_book}",
            callBefore, callBack, callAfter, err);
}
