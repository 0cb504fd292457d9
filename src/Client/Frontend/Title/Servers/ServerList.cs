using Newtonsoft.Json.Linq;

/// <summary>Reads the list of game servers, and knows who may see and enter them.</summary>
internal static class ServerList
{
    /// <summary>Takes the servers of an array in place of those that were known, in its order.</summary>
    public static void Read(JToken? array)
    {
        PublicGameData.gameServerDataList.Clear();
        PublicGameData.gameServerDataList.AddRange((array as JArray ?? []).Select(ReadServer));
        PublicGameData.gameServerDataList.ForEach(RecallAccount);
    }

    /// <summary>What is known of the player's account on a server, with which the list shows his level there.</summary>
    public static GameServerAccountInfo AccountOn(GameServerData server)
    {
        PublicGameData.GameServerAccountDict.TryAdd(server.name, new GameServerAccountInfo());
        return PublicGameData.GameServerAccountDict[server.name];
    }

    /// <summary>The tags of the features that an array says are closed.</summary>
    public static List<int> ReadTags(JToken? array)
        => [.. (array as JArray ?? []).Where(item => item.Has("tag")).Select(item => item.Int("tag"))];

    /// <summary>Drops the hidden servers that this player may not see.</summary>
    public static void DropHidden(BaseServerInfo? own) => PublicGameData.gameServerDataList.RemoveAll(
        server => server.serverStatus == GameServerStatus.Hide && !MaySee(server, own));

    /// <summary>Whether this player may see a server though it is hidden.</summary>
    public static bool MaySee(GameServerData? server, BaseServerInfo? own)
        => Names(server?.hide_white_ip, own?.self_ip) || Names(server?.hide_white_account, UsersDataManager.sdkUID);

    /// <summary>Whether this player may enter a server though it is being maintained.</summary>
    public static bool MayEnter(GameServerData? server, BaseServerInfo? own)
        => Names(server?.maintain_white_ip, own?.self_ip)
            || Names(server?.maintain_white_account, UsersDataManager.sdkUID);

    /// <summary>Whether a value is exactly one of the entries of a list that commas divide.</summary>
    public static bool Names(string? list, string? value)
        => !string.IsNullOrEmpty(value) && list?.Split(',').Contains(value) == true;

    /// <summary>The image of the small ball that shows how a server is.</summary>
    public static string StatusImage(GameServerData server)
        => $"assets/zanralobby/res/images/login/ball_{(int)server.serverStatus}_00.png";

    /// <summary>Whoever logs in by name is known only from his last visit: no server is asked about him.</summary>
    private static void RecallAccount(GameServerData server)
    {
        if (Ko.LocalUserData.AccountOn(server) is { Uid: > 0 } last)
        {
            GameServerAccountInfo account = AccountOn(server);
            (account.uid, account.userLevel) = last;
        }
    }

    private static GameServerData ReadServer(JToken json)
    {
        GameServerData server = new()
        {
            id = json.Int("id", 0),
            name = json.Text("name"),
            out_game_ip = json.Text("out_game_ip"),
            in_game_ip = json.Text("in_game_ip"),
            in_game_port = json.Int("in_game_port", 0),
            serverStatus = (GameServerStatus)json.Int("status", 0),
            recemmend = json.Int("recommend", 0) == 1,
            maintain_notice = json.Text("maintain_notice"),
            maintain_white_ip = json.Text("maintain_white_ip"),
            maintain_white_account = json.Text("maintain_white_account"),
            hide_white_ip = json.Text("hide_white_ip"),
            hide_white_account = json.Text("hide_white_account"),
            disable_reg_notice = json.Text("disable_reg_notice"),
        };
        server.http_port = json.Int("http_port", server.http_port);
        server.in_game_http_port = json.Int("in_game_http_port", server.in_game_http_port);
        return server;
    }
}
