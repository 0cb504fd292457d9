using Sideline;

/// <summary>A seat of the custom room. Its script draws it.</summary>
public sealed class CustomModeMatchSlot : Component
{
    /// <summary>0 to 2 in team 1, 3 to 5 in team 2.</summary>
    public int index;
    public LuaTarget luaTarget = null!;

    /// <summary>Whether the user is the room's master.</summary>
    public bool _isMaster;

    private FriendData? data;

    /// <summary>Who sits here: a member, or with uid 0 a player of the computer.</summary>
    public FriendData? GetData() => data;

    public void SetData(FriendData? member, bool isMaster)
    {
        (data, _isMaster) = (member, isMaster);
        luaTarget.InvokeLuaMethod("SetData", member, isMaster, index);
    }

    /// <summary>Nothing: a seat shows no time of its own.</summary>
    public void CancelTimeMask()
    {
    }
}
