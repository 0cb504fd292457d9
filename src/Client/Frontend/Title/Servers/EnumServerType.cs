/// <summary>The two groups of the servers that a developer's build has built in.</summary>
public enum EnumServerType
{
    /// <summary>The servers that matches are played on.</summary>
    KoreaServer = 0,

    /// <summary>The servers of the lobby.</summary>
    OutServer = 1,
}
