/*
 * Turns the calls of the story mode into request texts and hands them to the function socket. Each
 * method puts its arguments into "Function?key=value" and returns the request that SocketGet makes
 * of it, whether that went out at once or still waits for the connection. The replies come through
 * the callbacks. Some methods take the session from their caller, others from the account that is
 * logged in.
 */
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>The story mode.</content>
public sealed partial class HttpModule
{
    /// <summary>
    /// The session is read at the call, so a request that waits for the connection keeps it. Split
    /// then makes the path "/GetStoryInfo" and adds the language to the query.
    /// </summary>
    public Request? GetStoryInfo(
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetStoryInfo?sid={Sid}", callBefore, callBack, callAfter, err);

    /// <summary>The back end knows the opponents' score as "enemy_scrore".</summary>
    public Request? SetStoryResult(
        string sid, int part, int stage, int win, int team_score, int win_score, int score, int two_points,
        int three_points, int rebound, int block, int steal, int assist, int loose, int dunk, int enemy_score,
        int score_rank, int playerid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SetStoryResult?sid={sid}&part={part}&stage={stage}&win={win}&team_score={team_score}"
                + $"&win_score={win_score}&score={score}&two_points={two_points}&three_points={three_points}"
                + $"&rebound={rebound}&block={block}&steal={steal}&assist={assist}&loose={loose}&dunk={dunk}"
                + $"&enemy_scrore={enemy_score}&score_rank={score_rank}&playerid={playerid}",
            callBefore, callBack, callAfter, err);

    /// <summary>
    /// The back end's function has another name than this method: map 2 and part 3 end the request
    /// with "&amp;map=2&amp;part=3".
    /// </summary>
    public Request? GetStoryStarReward(
        int map, int part,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"ReceiveStoryStarReward?sid={Sid}&map={map}&part={part}", callBefore, callBack, callAfter, err);

    /// <summary>Upgrades the user's role in the story.</summary>
    public Request? StoryTransfer(
        string sid, int side,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"UpgradeRole?sid={sid}&side={side}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Goes past Ask, which would set ifretry to true; this request is not marked for repeating.
    /// </summary>
    public Request? ReadPlot(
        string sid, string id,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => SocketGet($"ReadPlot?sid={sid}&id={id}", false, callBefore, callBack, callAfter, err);
}
