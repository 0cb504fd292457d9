/*
 * Turns the figures of a finished match into query strings and sends them through Ask.
 * SetRankGameResult and AddBattleByPlayer report one row and share ShortReport for its common
 * figures. BattleEnd instead reads the user's figures from PublicDataManager and adds a numbered
 * block from PlayerReport for up to six players. The query keys often differ from the field names,
 * and from one report to another, so a key must not be renamed to match its field.
 */
using Sideline;
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <content>The reports of a finished match.</content>
public sealed partial class HttpModule
{
    /// <summary>
    /// Caps the player blocks in BattleEnd, so their keys run from play1_ to play6_ at most.
    /// </summary>
    private const int MostReportedPlayers = 6;

    /// <summary>
    /// Sends charID unchanged as playerid and score as score. AddBattleByPlayer fills the same two
    /// keys from other values.
    /// </summary>
    public Request? SetRankGameResult(
        int win, Row selfData, string guid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"SetRankGameResult?sid={Sid}&win={win}&playerid={selfData.charID}&score={selfData.score}"
                + $"{ShortReport(selfData)}&guid={guid}",
            callBefore, callBack, callAfter, err);

    /// <summary>
    /// The row's charID is a model id here and is looked up to get the playerid. The score key
    /// carries total_score, and dribble is added after the shared figures.
    /// </summary>
    public Request? AddBattleByPlayer(
        int win, Row selfData,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"AddBattleByPlayer?sid={Sid}&win={win}"
                + $"&playerid={CharacterDataManager.instance.GetPlayerIdByModelId(selfData.charID)}"
                + $"&score={selfData.total_score}{ShortReport(selfData)}&dribble={selfData.dribble}",
            callBefore, callBack, callAfter, err);

    /// <summary>Reports a match, with the user's own figures as <see cref="PublicDataManager"/> holds them.</summary>
    public Request? BattleEnd(
        int win, int mode, int mvp, int isMvp, int train_mode, int train_time, int isStory, int isguide,
        OnReply? successCallbackFun = null, List<Row>? Herolist = null)
    {
        // The figures are read when the string is built, so they must be final before the call.
        // Later changes don't reach this report.
        PublicDataManager own = PublicDataManager.instance;
        // A null list counts as empty and adds nothing. Of eight rows only the first six are
        // reported, so the order of the list decides who is left out and which number each player
        // gets.
        string players = string.Concat((Herolist ?? []).Take(MostReportedPlayers).Select(PlayerReport));
        // With no instance, or outside custom mode, the pattern fails and the is_room key is left
        // out rather than sent as 0.
        string room = Ko_GameTeamReady.instance is { IsCustomMode: true } ? "&is_room=1" : "";
        // The players and room strings bring their own leading "&" or are empty, so they are
        // joined on without a separator.
        return Ask(
            $"BattleEnd?sid={Sid}&win={win}&mode={mode}"
                + $"&player1={own.battlePlayer1}&player2={own.battlePlayer2}&player3={own.battlePlayer3}"
                + $"&mvp={mvp}&ismvp={isMvp}&game_guid={PublicMatchData.Match_Room_Guid}"
                + $"&curplayerid={own.curplayerid}&player_pos={own.player_pos}&score={own.score}"
                + $"&three_score={own.three_score}&total_score={own.total_score}&rebound={own.rebound}"
                + $"&assists={own.assists}&steals={own.steal}&block={own.block}&dribble={own.dribble}"
                + $"&stage={PublicGameData.gameStage}&train_mode={train_mode}&train_time={train_time}"
                + $"&isstory={isStory}&isgude={isguide}&coach={own.coach_page}&skin1={own.skinid}{players}{room}",
            null, successCallbackFun, null, null);
    }

    /// <summary>
    /// Renames as it writes: three_score becomes three_points, rebound becomes backboard and steal
    /// becomes steals.
    /// </summary>
    private static string ShortReport(Row row)
        => $"&three_points={row.three_score}&backboard={row.rebound}&block={row.block}&assists={row.assists}"
            + $"&steals={row.steal}";

    /// <summary>
    /// The index comes from Select and starts at 0, while the keys start at 1.
    /// </summary>
    private static string PlayerReport(Row row, int index)
    {
        // The "&" is part of the key, so each use below also separates the pairs: index 0 gives
        // "&play1_uid=…&play1_team=…".
        string key = $"&play{index + 1}_";
        // The name is free text and is escaped, since a "&" or "=" in it would otherwise break up
        // the query.
        return $"{key}uid={row.uid}{key}team={row.team}{key}playerName={Escaped(row.playerName)}"
            + $"{key}charID={row.charID}"
            + $"{key}total_score={row.total_score}{key}score={row.score}{key}three_score={row.three_score}"
            + $"{key}assists={row.assists}{key}block={row.block}{key}rebound={row.rebound}{key}steal={row.steal}"
            + $"{key}loose={row.loose}{key}level={row.level}{key}twoPointTry={row.twoPointTry}"
            + $"{key}threePointTry={row.threePointTry}";
    }
}
