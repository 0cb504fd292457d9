using System.Collections;
using System.Text;
using Ko;
using Sideline;
using Zanra.Engine;

/// <content>The servers, and the way to the channel server that lists them.</content>
public static partial class PublicGameData
{
    /// <summary>The back end runs on the player's own machine unless he names another.</summary>
    private const string OwnMachine = "127.0.0.1";
    private const string OwnBackEnd = $"http://{OwnMachine}:8181";

    public static string http_ip = OwnMachine;
    public static string http_port = "80";
    public static int socket_port = 4001;
    public static int auto_func_port = 2001;
    public static int auto_match_port = 4001;
    public static int auto_chat_port = 5001;
    public static List<ServerInfo> all = [];

    /// <summary>What the player's account looks like on each server, by the server's name.</summary>
    public static Dictionary<string, GameServerAccountInfo> GameServerAccountDict = [];
    public static List<GameServerData> gameServerDataList = [];
    public static GameServerData? recommendServer;

    /// <summary>The server on which the player logs in; 0 for the recommended one.</summary>
    public static int selectServerID;

    /// <summary>The one that he has picked himself, for which another stands in while it is closed; 0 for none.</summary>
    internal static int PickedServer;
    public static string? ChannelServer;
    public static string channelServerMain = OwnBackEnd;
    public static string channelServerBackup = "http://localhost:8181";
    public static string GameServerIp = "";
    public static int GameServerPort = 25252;
    public static int CurrentServerID;
    public static string CurrentServerName = "";
    public static string LAST_LOGIN_SERVERID_STR = "LAST_LOGIN_SERVERID_STR";
    public static bool firstGetServerList;

    /// <summary>Plain web requests carry the language.</summary>
    public static bool encode = true;
    public static List<string> ResearchUrls = [];

    private static string[]? _channelServers;

    /// <summary>The default web server as host and port; a host alone keeps the port.</summary>
    public static string IP
    {
        get => $"{http_ip}:{http_port}";
        set
        {
            string[] parts = value.Split(':', 2);
            http_ip = parts[0];
            http_port = parts.Length > 1 ? parts[1] : http_port;
        }
    }

    /// <summary>The default server.</summary>
    public static ServerInfo current => all.Count > 0
        ? all.ElementAtOrDefault(LocalUserData.server) ?? all[0]
        : new() { ip = http_ip, port = 80, socket_port = socket_port, name = "default" };

    /// <summary>The game server that the scripts have chosen, or none.</summary>
    public static GameServerData? currentServer => gameServerDataList.Count == 0
        ? null
        : LuaScriptMgr.Instance?.CallLuaFunction("ServerData.currentServer")?.FirstOrDefault() as GameServerData;

    /// <summary>What the addresses of plain web requests begin with.</summary>
    public static string url
        => currentServer is { } server ? $"http://{server.out_game_ip}:{server.http_port}/" : OwnBackEnd + "/";

    /// <summary>Where shared pictures go: to the game server, which is its own host for them.</summary>
    public static string shareUrl => url;

    /// <summary>The channel servers in the order in which they are tried.</summary>
    public static string[] channelServers => _channelServers ??= PatchMgr.Inst.GetBuildConfig("serverlist_url") switch
    {
        // Who has named a back end must not find himself on another that happens to run on his machine.
        { Length: > 0 } own when BackEndAddress.Chosen is not null => [own],
        { Length: > 0 } own => [own, channelServerMain, channelServerBackup],
        _ => [channelServerMain, channelServerBackup],
    };

    /// <summary>
    /// Forgets the player's choice and draws a server: a recommended one, else a new one, else the first.
    /// </summary>
    public static void SetRecommentServer()
    {
        selectServerID = PickedServer = 0;
        List<GameServerData> fitting = GetRecommentList() is { Count: > 0 } recommended
            ? recommended
            : GetServerStatusList(GameServerStatus.New);
        recommendServer = fitting.Count > 0
            ? fitting[Chance.Show.Range(0, fitting.Count)]
            : gameServerDataList.FirstOrDefault();
    }

    public static List<GameServerData> GetRecommentList() => gameServerDataList.FindAll(server => server.recemmend);

    public static List<GameServerData> GetServerStatusList(GameServerStatus status)
        => gameServerDataList.FindAll(server => server.serverStatus == status);

    public static GameServerData? GetGameServerByServerID(int id) => gameServerDataList.Find(server => server.id == id);

    /// <summary>Has the scripts forget what they know of the servers.</summary>
    public static void ClearServerRequest() => LuaScriptMgr.Instance?.CallLuaFunction("ServerData.Clear");

    public static void ClearServerList() => gameServerDataList.Clear();

    /// <summary>Asks one channel server after the other until one answers. When none does, nobody is called.</summary>
    /// <param name="path">What is asked for.</param>
    /// <param name="callback">Gets the answer.</param>
    /// <param name="args">Keys and values by turns.</param>
    public static IEnumerator GetFromChannelServer(string path, Action<string> callback, params string[] args)
        => GetFromFirst(channelServers, path, callback, args);

    /// <summary>Asks the game server that the user is on, as <see cref="GetFromChannelServer"/> asks the others.</summary>
    public static IEnumerator GetFromGameServer(string path, Action<string> callback, params string[] args)
        => GetFromFirst([url.TrimEnd('/')], path, callback, args);

    /// <summary>An address with a query of keys and values, which are given by turns and stand as they are.</summary>
    public static string GetChannelServerUrl(string host, string path, params string[] args)
    {
        StringBuilder address = new(host.StartsWith("http", StringComparison.Ordinal) ? "" : "http://");
        address.Append(host).Append(path);
        for (int i = 0; i + 1 < args.Length; i += 2)
        {
            address.Append(i == 0 ? '?' : '&').Append(args[i]).Append('=').Append(args[i + 1]);
        }

        return address.ToString();
    }

    private static IEnumerator GetFromFirst(string[] hosts, string path, Action<string> callback, string[] args)
    {
        foreach (string host in hosts)
        {
            using WebRequest request = WebRequest.GetBrief(GetChannelServerUrl(host, path, args));
            yield return request.Done;
            if (request.Error is null)
            {
                callback(request.Text);
                yield break;
            }
        }
    }
}
