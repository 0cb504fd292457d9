/// <summary>One of the servers that a developer's build has built in.</summary>
public sealed class ServerData
{
    public string serverName = "";
    public string ip = "";
    public string ipv6 = "";
    public int port;
    public int match_port;
    public EnumServerType serverType;
}
