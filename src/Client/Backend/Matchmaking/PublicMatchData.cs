/// <summary>What the client knows of the match that the back end arranged.</summary>
public static partial class PublicMatchData
{
    /// <summary>The key of the match's room; empty outside the back end's matches.</summary>
    public static string Match_Room_Guid = "";

    public static uint deepAI;

    /// <summary>The user only watches the match.</summary>
    public static bool Watch_Mode;

    /// <summary>The account whose match the user came to watch.</summary>
    public static int watch_uid;

    /// <summary>After a match that the back end arranged, the requests to it begin anew.</summary>
    public static void ResultNotice()
    {
    }
}
