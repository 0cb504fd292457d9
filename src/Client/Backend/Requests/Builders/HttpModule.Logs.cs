/// <content>Notes on how the game is used. None of their callbacks is ever called.</content>
public sealed partial class HttpModule
{
    public void Tutorial_ForSyslot(
        string beginLv, string useTime, string endLv, string stepType, string tutorialName,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null)
        => SocketGet(
            $"Tutorial_ForSyslog?sid={Sid}&tutorial_name={tutorialName}&begin_role_level={beginLv}"
                + $"&step_type={stepType}&useTime={useTime}",
            true);

    public void GameStartForSyslog(
        int skillNum, string skillids, string player_id, string player_type, string player_level, string player_info,
        string gameMode, CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null)
    {
        string account = $"account_id={PublicDataManager.GetAccountID()}";
        GetNoError(
            $"GameStartForSyslog?{account}&game_mode={gameMode}&player_id={player_id}&player_type={player_type}"
                + $"&player_level={player_level}&player_info={player_info}&skillNum={skillNum}&skillids={skillids}"
                + $"&stage={PublicGameData.gameStage}&{account}&game_guid={PublicMatchData.Match_Room_Guid}&sid={Sid}",
            null, "", "", callBefore, callBack, callAfter);
    }

    /// <summary>Marks the first start. Nobody collects that, so nothing is sent.</summary>
    public void Activation(
        string activetime, string curVer,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null,
        CallBackError? err = null)
    {
    }

    /// <summary>Marks an update. Nobody collects that, so nothing is sent.</summary>
    public void Update_ForSyslog(
        string reach_update_time, string update_status, string update_time, string use_time,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null)
    {
    }

    /// <summary>Marks the way to the title. Nobody collects that, so nothing is sent.</summary>
    public void LoginUI_ForSyslog(
        string curVer, string reachLoginTime,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null)
    {
    }

    /// <summary>Marks a login. Nobody collects that, so nothing is sent.</summary>
    public void Identification(
        string reach_login_time,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null)
    {
    }

    /// <summary>Marks the way to the lobby. Nobody collects that, so nothing is sent.</summary>
    public void Load_ForSyslog(
        string curVer, string loadtime, string reach_game_time,
        CallBeforFun? callBefore = null, CallBackData? callBack = null, CallAfterFun? callAfter = null)
    {
    }
}
