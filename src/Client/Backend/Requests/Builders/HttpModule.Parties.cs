using Sideline;

/// <content>
/// Parties, invitations and custom rooms. These go over the match channel and are answered by pushes, so an object
/// and the name of its method are taken but not used.
/// </content>
public sealed partial class HttpModule
{
    private static string NamePair => $"&name={Escaped(User.userName)}";

    /// <summary>How the user appears to others.</summary>
    private static string LookPairs
        => $"{NamePair}&iconid={Account.headID}&frame={Account.headFrame}&stage={UsersDataManager.stage}";

    /// <summary>The user's VIP level and, if the scripts have decided that, whether it is shown.</summary>
    private static string VipPairs
        => LuaScriptMgr.Instance?.GetLuaTable("GameData")?["IsShowPrerogative"] is bool isShown
            ? $"&vipLevel={User.prerogative}&vip_show={(isShown ? 1 : 0)}"
            : $"&vipLevel={User.prerogative}";

    /// <summary>Opens a party, unless the invitation of a stranger is about to open one.</summary>
    public void CreateMatchTeam()
    {
        if (PublicMatchData.InviteStranger)
        {
            PublicMatchData.InviteStranger = false;
            return;
        }

        MatchSocketGet($"CreateMatchTeam?sid={Sid}{LookPairs}{VipPairs}");
    }

    public void GetFriendOnlineStatus() => MatchSocketGet($"GetFriendOnlineStatus?sid={Sid}");

    public void GetGuildMemberOnlineStatus(SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"GetGuildMemberOnlineStatus?sid={Sid}");

    public void CheckTeamMemberStatus(int teamid, SceneObject? obj = null)
        => MatchSocketGet($"CheckTeamMemberStatus?sid={Sid}&teamid={teamid}");

    public void MatchInviteFriend(
        int fuid, int teamid, int mode, int pos, int is_region,
        SceneObject? obj = null, string successCallback = "", int fuid2 = 0)
        => MatchSocketGet(
            $"MatchInviteFriend?sid={Sid}{LookPairs}{VipPairs}&fuid={fuid}&teamid={teamid}&mode={mode}&pos={pos}"
                + $"&is_region={is_region}&fuid2={fuid2}");

    public void MatchInviteFriendClone(
        int fuid, int teamid, int mode, int pos, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet(
            $"MatchInviteFriend?sid={Sid}{LookPairs}&fuid={fuid}&teamid={teamid}&mode={mode}&pos={pos}"
                + $"&is_clone=1");

    /// <summary>Accepts an invitation with 1, or refuses it with 0.</summary>
    public void ReplyMatchInvite(
        int fuid, int reply, int teamid, int mode, int is_region, SceneObject? obj = null, string successCallback = "")
    {
        string region = is_region == 1 ? "&is_region=1" : "";
        MatchSocketGet(
            $"ReplyMatchInvite?sid={Sid}{LookPairs}&vipLevel={User.prerogative}&fuid={fuid}&reply={reply}"
                + $"&teamid={teamid}&mode={mode}{region}");
    }

    public void ReplyMatchInviteClone(
        int fuid, int reply, int teamid, int mode, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet(
            $"ReplyMatchInvite?sid={Sid}{LookPairs}&fuid={fuid}&reply={reply}&teamid={teamid}&mode={mode}"
                + $"&is_clone=1");

    /// <summary>Asks for the members of a party, ranked or not.</summary>
    /// <param name="teamid">The user's party.</param>
    /// <param name="isElsewhere">He is not in its room. Else the back end takes it that he has come back to it.</param>
    public void GetRankGameTeamInfo(int teamid, bool isElsewhere = false)
        => MatchSocketGet($"GetRankGameTeamInfo?sid={Sid}&teamid={teamid}{(isElsewhere ? "&elsewhere=1" : "")}");

    public void SetTeamMaster(int teamid, int memberid)
        => MatchSocketGet($"SetTeamMaster?sid={Sid}&teamid={teamid}&memberid={memberid}");

    public void RemoveTeamMember(int teamid, int memberid)
        => MatchSocketGet($"RemoveTeamMember?sid={Sid}&teamid={teamid}&memberid={memberid}");

    public void ChangeTeamPos(int teamid, int pos, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"ChangeTeamPos?sid={Sid}&teamid={teamid}&pos={pos}");

    public void CancelChangeTeamPos(int teamid, int pos, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"CancelChangeTeamPos?sid={Sid}&teamid={teamid}&pos={pos}");

    public void KickOutTeamMember(int teamid, int pos, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"KickOutTeamMember?sid={Sid}&teamid={teamid}&pos={pos}");

    public void ReplyExchangeTeamPos(
        int teamid, int pos, int reply, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"ReplyExchangeTeamPos?sid={Sid}&teamid={teamid}&pos={pos}&reply={reply}");

    public void ExchangeTeamPosApply(int teamid, int pos, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"ExchangeTeamPosApply?sid={Sid}{NamePair}&teamid={teamid}&pos={pos}");

    /// <summary>Puts a party into its queue, ranked or not.</summary>
    public void StartTeamRankMatch(int teamid, SceneObject? obj = null, string successCallback = "")
    {
        string function = PublicMatchData.TeamMode == PublicMatchData.TeamMatchMode.Multi_2v2 ? "StartFourTeamMatch"
            : PublicGameData.IsRankTeamMatch ? "StartTeamRankMatch"
            : "StartSixTeamMatch";
        MatchSocketGet($"{function}?sid={Sid}&teamid={teamid}");
    }

    public void ChangeTeamReady(int teamid, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"ChangeTeamReady?teamid={teamid}");

    /// <summary>Has the computer play a character on a free seat of a custom room.</summary>
    public void AddRoomComputer(int teamid, int pos, int playerid)
        => MatchSocketGet($"AddRoomComputer?sid={Sid}&teamid={teamid}&pos={pos}&playerid={playerid}");

    /// <summary>Says whether each of the two people in a custom room leads the whole of his side.</summary>
    public void SetTeamControl(int teamid, bool isOn)
        => MatchSocketGet($"SetTeamControl?sid={Sid}&teamid={teamid}&on={(isOn ? 1 : 0)}");

    public void StartRoomMatch(int teamid, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"StartRoomMatch?sid={Sid}&teamid={teamid}");

    /// <summary>Leaves a party with mode 0, a custom room with mode 1.</summary>
    public void ExitRankTeam(int teamid, int mode, SceneObject? obj = null, string successCallback = "")
        => MatchSocketGet($"ExitRankTeam?sid={Sid}&teamid={teamid}&mode={mode}");

    /// <summary>Says with 1 or 0 whether the user plays again with his party.</summary>
    public void ReplyTeamMatch(int reply)
        => MatchSocketGet($"ReplyTeamMatch?sid={Sid}&teamid={PublicGameData.teamId}&reply={reply}");

    public void GameEndSetTeamMember(string guid)
        => MatchSocketGet(
            $"GameEndSetTeamMember?sid={Sid}&teamid={PublicGameData.teamId}&guid={guid}{NamePair}"
                + $"&iconid={Account.headID}&stage={UsersDataManager.stage}");
}
