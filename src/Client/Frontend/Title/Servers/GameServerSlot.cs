/*
 * Shows the server that NewGameServerSelect hands over through SetData and, once clicked, writes
 * it to the preferences, from which that list finds the chosen entry again when it is next
 * enabled.
 */
using Sideline;

/// <summary>One of the servers that a developer's build has built in, to be clicked.</summary>
[Patchable]
public sealed class GameServerSlot : Component
{
    public Label serverNameLabel = null!;
    public Label ipLabel = null!;
    public SceneObject checkMark = null!;

    private ServerData data = new();

    public void SetData(ServerData server)
    {
        data = server;
        serverNameLabel.Text = server.serverName;
        ipLabel.Text = $"{server.ip}:{server.port}";
    }

    public ServerData GetData() => data;

    /// <summary>Against its name: takes the mark away.</summary>
    public void SetCheckMark() => checkMark.Active = false;

    /// <summary>Marks it alone in its group, and remembers it.</summary>
    public void OnClick()
    {
        // Clears the whole group, this slot included, so its own mark has to be set afterwards.
        NewGameServerSelect.instance?.SetCheckStatus(data.serverType);
        checkMark.Active = true;
        bool isLobby = data.serverType == EnumServerType.OutServer;
        Keep(CommonData.newGameServerIPV6, data.ipv6);
        Keep(isLobby ? CommonData.NewAddServerIP : CommonData.NewAddKoreaServerIP, data.ip);
        Keep(isLobby ? CommonData.NewAddServerName : CommonData.NewAddKoreaServerName, data.serverName);
        Keep(isLobby ? CommonData.NewAddServerPort : CommonData.NewAddKoreaServerPort, data.port);
        // A match server passes 0 here, which Keep skips, so the lobby's stored match port, such
        // as 4001, survives.
        Keep(CommonData.NewAddServerMatchPort, isLobby ? data.match_port : 0);
    }

    /// <summary>
    /// An empty value leaves the stored one as it was.
    /// </summary>
    private static void Keep(string key, string value)
    {
        if (value.Length > 0)
        {
            Preferences.Current.Set(key, value);
        }
    }

    /// <summary>
    /// Zero counts as not given and is not stored.
    /// </summary>
    private static void Keep(string key, int value)
    {
        if (value != 0)
        {
            Preferences.Current.Set(key, value);
        }
    }
}
