/// <content>The connection to the back end.</content>
public static partial class PublicMatchData
{
    /// <summary>How often a lost connection is tried again.</summary>
    public static int MAX_RECONNECT_COUNT = 6;
}
