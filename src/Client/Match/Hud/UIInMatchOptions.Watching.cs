using Sideline;

namespace Zanra;

/// <content>The way for others to watch this match.</content>
public partial class UIInMatchOptions
{
    /// <summary>Stands only in a match that a back end has arranged, and where others can reach that.</summary>
    public SceneObject watchLine = null!;
    public Button watchButton = null!;

    /// <summary>Copies the command with which somebody else's game begins by watching this match.</summary>
    public void OnCopyWatchCommand()
    {
        GameServerData? server = PublicGameData.currentServer;
        string address = BackEndAddress.ForOthers(server?.out_game_ip ?? "", server?.http_port ?? BackEndAddress.UsualPort);
        string link = SchemeMgr.WatchLink(ZanraLobby2Game.Instance.networkKey);
        Sideline.Engine.Current.Clipboard.Text = $"./play --server {address} --link '{link}'";
        watchButton.Text = Localization.Localize("OPTIONS_COPIED");
    }

    private void ShowWatchLine()
        => watchLine.Active = !GameModeHelper.singlePlay
            && BackEndAddress.Chosen?.Value is not { IsOwn: true, IsOpen: false };
}
