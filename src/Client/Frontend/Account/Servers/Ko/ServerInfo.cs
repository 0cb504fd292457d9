namespace Ko;

/// <summary>A server that is known without asking the channel server.</summary>
public sealed class ServerInfo
{
    public string name = "";
    public string ip = "";
    public string ipv6 = "";
    public int port;
    public int socket_port;

    public override string ToString() => $"{name} {ip}:{port}";
}
