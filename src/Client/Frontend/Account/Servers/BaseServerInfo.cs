/// <summary>What the channel server says beside its list of servers.</summary>
public sealed class BaseServerInfo
{
    /// <summary>This device's address as the channel server sees it.</summary>
    public string self_ip = "";

    /// <summary>The tags of the features that are closed.</summary>
    public List<int> tagList = [];
}
