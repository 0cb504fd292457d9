/// <summary>Why somebody stands in a list of friends.</summary>
public enum EnumFriendType
{
    GameFriend = 0,

    /// <summary>He has asked to become a friend.</summary>
    ApplyFriend = 1,

    /// <summary>The back end suggests him.</summary>
    PushFriend = 2,
}
