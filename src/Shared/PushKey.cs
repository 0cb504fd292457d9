// The game's scripts know the list by another name, inside the socket that hears the pushes.
#if SERVER
namespace BackEnd;

/// <summary>The keys under which clients listen for what they have not asked for by tag.</summary>
public enum PushKey : ushort
{
#else
public sealed partial class HqFuncSocket
{
    /// <summary>What the back end pushes, by the keys of its frames.</summary>
    public enum MatchStatusKey
    {
#endif
        Matching = 1000,
        MatchingReady = 1001,
        SixMatchingReady = 1002,
        CancelReady = 1003,
        SelectPlayer1v1 = 1004,
        SelectPlayer3v3 = 1005,
        SelectPlayerRank = 1006,
        SelectPlayer3v3ai = 1007,
        GameReady1v1 = 1008,
        GameReady3v3 = 1009,
        GameReadyRank = 1010,
        GameReady3v3ai = 1011,
        SelectPlayerTimeOut = 1014,
        CancelMatch = 1018,
        GetFriendOnlineStatus = 1019,
        FriendInvitePop = 1020,
        FriendReply = 1021,
        FriendInvite = 1022,
        GetTeamList = 1023,
        TeamRank = 1024,
        TeamCancel = 1025,
        GetGuildMemberStatus = 1026,
        ExchangeApply = 1027,
        CancelExchangePos = 1028,
        StartTeamMatch = 1029,
        CheckPlayersNum = 1030,
        GetPlayerSkills = 1031,
        ReplyInvite = 1032,
        FourMatchingReady = 1033,
        FriendStatusChange = 1034,
        TopMainUpdate = 1035,
        LuaScriptUpdate = 1036,
        ContinuteTeamMatch = 1037,
        InvalidMatch = 1038,
        BeRemovedTeam = 1039,
        PopTeamMatch = 1040,
        WaitTeamMemberReply = 1041,
        StartTeamRoomGame = 1042,
        CreateGameRoomSuccess = 1043,
        GoodBattleNotice = 1044,
        RefuseContinueMatch = 1045,
        CustomNotice = 1046,
        MatchGone = 1047,
        CommonS2CFuncs = 1094,
        GuildNotice = 1095,
        TagUpdate = 1097,
        WaitMatch = 1098,
        HeartReply = 1099,
    }
#if !SERVER
}
#endif
