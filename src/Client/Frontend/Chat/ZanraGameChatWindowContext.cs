/// <summary>The chat. Without more it begins where there is something new, or else with everybody.</summary>
public sealed class ZanraGameChatWindowContext(LuaTable? luaTable = null)
    : WUIContext(ZanraGameChatWindowConsts.loadPath, ["ZanraGame_Main/POP", "ZanraGameThreeMatchReady/POP"])
{
    /// <summary>Handed to the window's script.</summary>
    public readonly LuaTable? luaTable = luaTable;
    public int[] wins = [];
    public bool isTeam;
    public bool isWorld;
    public bool isFriend;

    /// <summary>With whom the user wants to talk.</summary>
    public FriendData? friendData;

    /// <summary>Where he has talked last, when the window comes back.</summary>
    public Conversation? Talk;
}
