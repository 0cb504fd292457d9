/// <summary>A line of the chat.</summary>
public sealed class ZanraGameChatData
{
    /// <summary>Who has said it; 0 for the game.</summary>
    public int uid;
    public int head_id;
    public int frame;
    public int level;

    /// <summary>His stage of the ladder.</summary>
    public int stage;
    public string name = "";
    public string msg = "";
}
