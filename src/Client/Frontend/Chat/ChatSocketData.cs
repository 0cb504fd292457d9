/// <summary>Where the chat's messages go.</summary>
public static class ChatSocketData
{
    /// <summary>Messages of friends, which the scripts keep here.</summary>
    public static readonly Queue<string> friendMsgQue = new();

    /// <summary>Hands a text of the chat to the scripts.</summary>
    public static void AddStr(string getMsg)
        => Quorra.Util.CallMethod("Game", "SocketGetMessage", "ChatChannel", getMsg);

    public static void AddFriendMsg(string msg) => friendMsgQue.Enqueue(msg);
}
