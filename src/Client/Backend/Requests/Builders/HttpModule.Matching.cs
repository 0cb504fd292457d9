using Sideline;
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>
/// The queue, the ready check and the choice of characters. These go over the match channel and are answered by
/// pushes, so an object and the names of its methods are taken but not used.
/// </content>
public sealed partial class HttpModule
{
    private static string RoomIndexPairs
        => $"&index={PublicMatchData.Match_Index_1v1}&tindex={PublicMatchData.Match_Index_3v3_ai}"
            + $"&sindex={PublicMatchData.Match_Index_3v3}&rindex={PublicMatchData.Match_Index_Rank}"
            + $"&findex={PublicMatchData.Match_Index_2v2}";

    /// <summary>Where the match is to be played; without a chosen server that is left to the back end.</summary>
    private static string MatchServerPairs => PublicGameData.currentServer is { } server
        ? $"&in_game_ip={server.in_game_ip}&in_game_port={server.in_game_port}"
            + $"&in_game_http_port={server.in_game_http_port}"
        : "";

    /// <summary>The keep-alive, or the notice that a match's result has been shown.</summary>
    public void InitConnect(bool resultNotice)
    {
        string room = resultNotice ? $"&guid={PublicMatchData.Match_Room_Guid}" : "";
        MatchSocketGet($"InitConnect?sid={Sid}{room}", resultNotice);
    }

    /// <summary>Enters the queue of a mode, always under the account's own name.</summary>
    public void StartMatching(
        string sid, uint type, string name = "",
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"StartMatching?sid={sid}&type={type}&level={User.level}{NamePair}&icon={Account.headID}"
                + $"&frame={Account.headFrame}&stage={UsersDataManager.stage}");

    public void CancelMatching(
        int teamId, SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet($"CancelMatching?sid={Sid}&teamid={teamId}{NamePair}&icon={Account.headID}");

    /// <summary>Asks for a place to watch a match; the fragment names its room, or a friend who plays in it.</summary>
    public Request? WatchMatch(
        string whose,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"WatchMatch?sid={Sid}{whose}", callBefore, callBack, callAfter, err);

    /// <summary>Asks for <see cref="MatchStatusKey.MatchGone"/>, which comes if a match's server has ended.</summary>
    public void AskWhetherGone(string guid) => MatchSocketGet($"AskWhetherGone?sid={Sid}&guid={guid}", resultNotice: true);

    /// <summary>Says where the user is: 1 in the lobby, 3 in a match against the computer, 4 at something that is no match.</summary>
    public void ResetMatchStatus(int status)
        => MatchSocketGet(
            $"ResetMatchStatus?sid={Sid}&status={status}", resultNotice: status != KoGameMainUIStart.StatusInLobby);

    public void ClearUserTeamStatus() => MatchSocketGet($"ClearUserTeamStatus?sid={Sid}");

    public void CheckOnlinePlayers(SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"CheckOnlinePlayers?sid={Sid}{RoomIndexPairs}");

    public void SearchRoomCreated()
        => MatchSocketGet($"SearchRoomCreated?sid={Sid}&guid={PublicMatchData.Match_Room_Guid}");

    public void GetPlayerSkills(SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"GetPlayerSkills?sid={Sid}{RoomIndexPairs}");

    public void MatchingReady(
        string sid, int tindex, SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet($"MatchingReady?sid={sid}&index={PublicMatchData.Match_Index_1v1}&tindex={tindex}");

    /// <summary>Confirms a match of four or of six.</summary>
    public void SixMatchingReady(
        string sid, int sindex, int rindex,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"SixMatchingReady?sid={sid}&sindex={sindex}&rindex={rindex}"
                + $"&findex={PublicMatchData.Match_Index_2v2}");

    public void CancelReady(
        string sid, int tindex, int sindex, int rindex,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"CancelReady?sid={sid}&index={PublicMatchData.Match_Index_1v1}&tindex={tindex}&sindex={sindex}"
                + $"&rindex={rindex}");

    public void SelectPlayer(
        string sid, int playerid, int uid, string name, int level,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"SelectPlayer?sid={sid}&index={PublicMatchData.Match_Index_1v1}"
                + $"&findex={PublicMatchData.Match_Index_2v2}&playerid={playerid}&uid={uid}&name={Escaped(name)}"
                + $"&level={level}");

    public void SixSelectPlayer(
        string sid, int sindex, int playerid, int uid, string name, int level,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"SixSelectPlayer?sid={sid}&sindex={sindex}&playerid={playerid}&uid={uid}&name={Escaped(name)}"
                + $"&level={level}");

    public void RankSelectPlayer(
        string sid, int rindex, int playerid, int uid, string name, int level,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
    {
        PublicGameData.rankPlayerId = playerid;
        MatchSocketGet(
            $"RankSelectPlayer?sid={sid}&rindex={rindex}&playerid={playerid}&uid={uid}&name={Escaped(name)}"
                + $"&level={level}");
    }

    public void ThreeSelectPlayer(
        string sid, int tindex, int playerid, int uid, string name, int level,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"ThreeSelectPlayer?sid={sid}&tindex={tindex}&playerid={playerid}&uid={uid}&name={Escaped(name)}"
                + $"&level={level}");

    public void ThreeSelectMasterPlayer(int playerid, int skin, string otherParams)
        => MatchSocketGet($"ThreeSelectMasterPlayer?sid={Sid}&playerid={playerid}&skin={skin}{otherParams}");

    public void GameReady(
        string sid, int skin, int select_skin, string otherParams,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"GameReady?sid={sid}&index={PublicMatchData.Match_Index_1v1}"
                + $"&findex={PublicMatchData.Match_Index_2v2}&skin={skin}"
                + $"&select_skin={select_skin}{MatchServerPairs}{otherParams}");

    public void SixGameReady(
        string sid, int sindex, int skin, int select_skin, string otherParams,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"SixGameReady?sid={sid}&sindex={sindex}&skin={skin}&mvp={User.mvp}"
                + $"&select_skin={select_skin}{MatchServerPairs}{otherParams}");

    public void ThreeGameReady(
        string sid, int tindex, int skin, int select_skin, string otherParams,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"ThreeGameReady?sid={sid}&tindex={tindex}&skin={skin}"
                + $"&select_skin={select_skin}{MatchServerPairs}{otherParams}");

    public void RankGameReady(
        string sid, int rindex, int skin, int select_skin, string otherParams,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet(
            $"RankGameReady?sid={sid}&rindex={rindex}&skin={skin}&mvp={User.mvp}"
                + $"&select_skin={select_skin}{MatchServerPairs}{otherParams}");

    public void CancelRankGameReady(string sid, string successCallback = "", string failCallback = "")
        => MatchSocketGet($"CancelRankGameReady?sid={sid}");

    public void GetEnemyPlayers(
        string sid, int rindex, SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet($"GetEnemyPlayers?sid={sid}&rindex={rindex}");

    public void BanPlayer(
        string sid, int rindex, int banid,
        SceneObject? obj = null, string successCallback = "", string failCallback = "")
        => MatchSocketGet($"BanPlayer?sid={sid}&rindex={rindex}&banid={banid}");
}
