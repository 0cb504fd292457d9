using Ko;
using Sideline;

/// <summary>Lets the player choose a server: among the recommended, among his own, or from blocks of ten.</summary>
[Patchable]
public sealed class Ko_UIServerSelect : Component
{
    public const int SERVERAREANUM = 10;

    private const string Images = "assets/zanralobby/res/images/";

    /// <summary>What the entries are copies of.</summary>
    public SceneObject itemOriginal = null!;

    public SceneObject itemRoot = null!;

    /// <summary>What the tabs of the blocks are copies of.</summary>
    public ServerAreaSlot serverArea = null!;

    public SceneObject serverRoot = null!;

    /// <summary>The tab of the recommended servers.</summary>
    public TabData pushServerTab = null!;

    /// <summary>The tab of the servers that this machine has logged in on.</summary>
    public TabData loginServerTab = null!;

    private readonly List<TabData> tabList = [];
    private ServerType serverType;
    private int areaIndex;
    private SceneObject? areaGo;

    public enum ServerType
    {
        Recemmend = 0,
        Login = 1,
        ServerArea = 2,
    }

    /// <summary>Makes the tabs fit the list of servers, and shows the last one again.</summary>
    public void UpdateServerArea()
    {
        tabList.Clear();
        tabList.AddRange(pushServerTab, loginServerTab);
        int areas = (PublicGameData.gameServerDataList.Count + SERVERAREANUM - 1) / SERVERAREANUM;
        Fill(serverRoot, serverArea.Object, areas, (tab, index) =>
        {
            int first = index * SERVERAREANUM;
            ServerAreaSlot? slot = tab.Get<ServerAreaSlot>();
            slot?.Init(string.Format(Localization.Localize("TitleZone"), first + 1, first + SERVERAREANUM));
            tabList.Add(slot?.AddTabData() ?? new TabData());
            return () => OnServerBtnClick(tab, index);
        });
        switch (serverType)
        {
            case ServerType.ServerArea:
                OnServerBtnClick(areaGo, areaIndex);
                break;
            case ServerType.Login:
                ShowLogin();
                break;
            default:
                ShowRecemmend();
                break;
        }
    }

    /// <summary>Lists the recommended servers.</summary>
    public void ShowRecemmend() => Show(ServerType.Recemmend, pushServerTab.tab, PublicGameData.GetRecommentList());

    /// <summary>Lists the servers that this machine has logged in on, the last first.</summary>
    public void ShowLogin() => Show(
        ServerType.Login,
        loginServerTab.tab,
        [.. LocalUserData.LoginServerList.Select(PublicGameData.GetGameServerByServerID).OfType<GameServerData>()]);

    /// <summary>Lists a block of servers.</summary>
    public void OnServerBtnClick(SceneObject? tab, int index)
    {
        (areaGo, areaIndex) = (tab, index);
        Show(
            ServerType.ServerArea,
            tab,
            [.. PublicGameData.gameServerDataList.Skip(index * SERVERAREANUM).Take(SERVERAREANUM)]);
    }

    /// <summary>Chooses a server, unless it is being maintained.</summary>
    public void OnClick(int serverid)
    {
        ZanraGame_Title? title = ZanraGame_Title.instance;
        if (PublicGameData.GetGameServerByServerID(serverid) is not { } server)
        {
            Log.Info("服务器不存在");
        }
        else if (server.serverStatus != GameServerStatus.Maintain || title?.IsWhite(server) == true)
        {
            PublicGameData.selectServerID = PublicGameData.PickedServer = serverid;
            title?.CloseServerSelectPanel();
        }
        else
        {
            KoPOPWindowUI.instance.ShowOk(server.maintain_notice);
        }
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        ZanraGame_Title.instance?.HideServer();
        serverType = LocalUserData.LoginServerList.Count > 0 ? ServerType.Login : ServerType.Recemmend;
        UpdateServerArea();
    }

    /// <summary>
    /// Shows so many copies of a pattern under a parent. Each is filled, and says what a click on it does.
    /// </summary>
    private static void Fill(SceneObject parent, SceneObject pattern, int count, Func<SceneObject, int, Action> fill)
    {
        while (parent.Children.Length < count)
        {
            pattern.Copy(parent);
        }

        for (int i = 0; i < parent.Children.Length; i++)
        {
            SceneObject copy = parent.Children[i];
            copy.Active = i < count;
            if (copy.Active && copy.Get<Button>() is { } button)
            {
                Utile.Rewire(button, fill(copy, i));
            }
        }
    }

    private static void Paint(SceneObject entry, string child, string image)
        => entry.Find(child)?.Get<DrawingView>()?.Drawing = AssetBundleLoader.LoadSprite(image);

    private void Show(ServerType type, SceneObject? tab, List<GameServerData> servers)
    {
        serverType = type;
        tabList.ForEach(each => each.SetCheck(each.tab == tab));
        Fill(itemRoot, itemOriginal, servers.Count, (entry, index) =>
        {
            int id = servers[index].id;
            UpdateServer(entry, servers[index]);
            return () => OnClick(id);
        });
    }

    private void UpdateServer(SceneObject entry, GameServerData server)
    {
        int kind = server.serverStatus == GameServerStatus.Maintain ? 2 : 1;
        Paint(entry, "StatusImg", ServerList.StatusImage(server));
        Paint(entry, "Image", $"{Images}login/ui_global_severSelect_icon_0{kind}.png");
        Paint(entry, "BG", server == PublicGameData.currentServer
            ? $"{Images}common/frame/list_Thread_Skew_Frame_On_00.png"
            : $"{Images}buttonframe/list_Thread_Skew_Frame_basic_00.png");
        entry.Find("NameLabel")?.Get<Label>()?.Text = Markup.Plain(server.name);
        entry.Find("Recommend")?.Active = server.recemmend && serverType != ServerType.Login;
        GameServerAccountInfo? account = PublicGameData.GameServerAccountDict.GetValueOrDefault(server.name);
        entry.Find("Level")?.Active = account is { uid: not 0 };
        entry.Find("Level/num")?.Get<Label>()?.Text = $"{account?.userLevel}";
    }
}
