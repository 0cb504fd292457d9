// What the requests read of the account. The whole file goes when the account's own data is there.
[StandIn("the account's data")]
public partial class UserData
{
    public string sid = "";
    public int guildID, level, prerogative, mvp;
}

public partial class UsersDataManager
{
    public static int stage, regularLevel;
    public int headID = 1, headFrame;
    public string? sdkUID, sessionID, sdk_ver, deviceid;
}

public static partial class PublicGameData
{
    public static int NoticeTag, teamId, rankPlayerId = 1, gameStage = 3, auto_chat_port = 5001;
    public static bool encode = true, IsRankTeamMatch;
    public static string SvnNumber = "0";

    public static GameServerData? currentServer => null;

    public static string url => "http://127.0.0.1:8181/";
}

public sealed class GameServerData
{
    public int id, in_game_port, in_game_http_port;
    public string? out_game_ip, in_game_ip;
}

public sealed partial class PublicDataManager
{
    public int battlePlayer1 = -1, battlePlayer2 = -1, battlePlayer3 = -1, skinid = -1, coach_page = -1, curplayerid;
    public int score, three_score, total_score, rebound, assists, steal, block, dribble;
    public string? player_pos;

    public static PublicDataManager instance { get; } = new();

    public static string GetPlatFrom() => "android";
    public static string GetChannel() => "android";
    public static string GetAppChannel() => "0";
    public static string GetNerWorkType() => "wifi";
    public static string GetUdid() => "-";
    public static string GetDevice_Model() => "";
    public static string GetDevice_Name() => "";
    public static string GetMac_addr() => "";
    public static string GetOS_Name() => "";
    public static string GetISP() => "";
    public static string GetIPv6() => "";
    public static string GetAccountID() => "";
    public static string GetOldAccountID() => "";
}

public static class CatalogueStandIn
{
    public static int GetPlayerIdByModelId(this CharacterDataManager catalogue, int model)
        => catalogue.skinList.Find(skin => skin.model == model)?.playerID ?? 0;
}
