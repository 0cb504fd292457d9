using Sideline;
using Zanra.Engine;

/// <summary>
/// Lets a developer choose among built-in servers. Their addresses are settings such as "server_CHN".
/// </summary>
[Patchable]
public sealed class NewGameServerSelect : Component
{
    public static NewGameServerSelect? instance { get => field.OrNull(); set; }

    /// <summary>What the entries of the lobby's servers are copies of.</summary>
    public GameServerSlot serverSlot = null!;

    /// <summary>What the entries of the matches' servers are copies of.</summary>
    public GameServerSlot koreaSlot = null!;

    public SceneObject uiGrid = null!;
    public SceneObject koreaGrid = null!;

    /// <summary>Hands a server to an entry.</summary>
    public void OnSetData(ServerData server, GameServerSlot slot) => slot.SetData(server);

    /// <summary>Takes the mark from every entry of a group.</summary>
    public void SetCheckStatus(EnumServerType type) => (type == EnumServerType.KoreaServer ? koreaGrid : uiGrid)
        .GetAllInChildren<GameServerSlot>().ForEach(slot => slot.SetCheckMark());

    public void OnClose() => Object.Active = false;

    /// <inheritdoc/>
    protected override void OnCreated() => instance = this;

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        Preferences stored = Preferences.Current;
        ServerData lobby = Built("xxx", EnumServerType.OutServer, 8181);
        lobby.match_port = 4001;
        Fill(uiGrid, serverSlot, [lobby], server => server.ip == stored.Get(CommonData.NewAddServerIP, "")
            && server.port == stored.Get(CommonData.NewAddServerPort, 0)
            && server.match_port == stored.Get(CommonData.NewAddServerMatchPort, 0));

        string[] names = ["CHN", "CHN_DEV", "KOR_DEV", "KOR_STABLE", "JPN"];
        Fill(
            koreaGrid,
            koreaSlot,
            [.. names.Select(name => Built(name, EnumServerType.KoreaServer, 25252))],
            server => server.ip == stored.Get(CommonData.NewAddKoreaServerIP, "")
                && server.port == stored.Get(CommonData.NewAddKoreaServerPort, 0));
    }

    private static ServerData Built(string name, EnumServerType type, int port) => new()
    {
        serverName = name,
        serverType = type,
        port = port,
        ip = PatchMgr.Inst.GetBuildConfig($"server_{name}") is { Length: > 0 } address ? address : "127.0.0.1",
    };

    private void Fill(
        SceneObject grid, GameServerSlot pattern, List<ServerData> servers, Predicate<ServerData> isStored)
    {
        Utile.DestroySlotAllChildImmediate(grid);
        int chosen = Math.Max(servers.FindIndex(isStored), 0);
        foreach (ServerData server in servers)
        {
            OnSetData(
                server, Template.Of(pattern.Object).Copy<GameServerSlot>(grid, slot => slot.Object.Active = true));
        }

        grid.Children[chosen].Get<GameServerSlot>()?.OnClick();
    }
}
