/// <summary>A game server as the channel server lists it.</summary>
public sealed class GameServerData
{
    public int id;
    public string name = "";

    /// <summary>The host of the lobby's back end.</summary>
    public string out_game_ip = "";
    public int match_port = 4001;
    public int http_port = 8181;

    /// <summary>The host of the matches.</summary>
    public string in_game_ip = "";
    public int in_game_port;
    public int in_game_http_port = 8787;
    public GameServerStatus serverStatus;

    /// <summary>Whether it is recommended.</summary>
    public bool recemmend;
    public string maintain_notice = "";
    public string maintain_white_ip = "";
    public string maintain_white_account = "";
    public string hide_white_ip = "";
    public string hide_white_account = "";

    /// <summary>What is said when it takes no new accounts.</summary>
    public string disable_reg_notice = "";
}
