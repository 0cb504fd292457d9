/// <summary>A friend, somebody who wants to become one, or a team-mate.</summary>
public sealed class FriendData : IComparable
{
    public int uid = -1;
    public string name = "";
    public int level;
    public int iconid;
    public int frame;
    public int rank_stage;
    public bool isOnline;

    /// <summary>Seconds since he was last there.</summary>
    public long pre_online_seconds = -1;

    /// <summary>0 away, 1 in the lobby, more while he is busy.</summary>
    public int status;

    /// <summary>His seat in a team.</summary>
    public int pos;

    /// <summary>1 for the leader of a team.</summary>
    public int master;
    public int off_line_num;
    public int new_msg_num;
    public int left_message;
    public long last_send_time;
    public EnumFriendType friendType = EnumFriendType.GameFriend;
    public bool isGrayAdd = true;

    /// <summary>A recent message of his is marked.</summary>
    public bool isGetNearly;
    public long teamRefuseTime;
    public bool isReady;
    public int vipLevel;
    public int region;

    /// <summary>How far his level is from the account's own.</summary>
    public int LevelSortAbs;

    /// <summary>How far his stage of the ladder is from the account's own.</summary>
    public int StageSortAbs;

    /// <summary>1 for being there, and a trifle for each unread message.</summary>
    public float weight => Math.Min(status, 1) + (left_message * 0.0001f);

    /// <summary>Takes over what the back end says of him, and keeps what the client has noted.</summary>
    public void UpdateServerData(FriendData other)
    {
        uid = other.uid;
        name = other.name;
        level = other.level;
        iconid = other.iconid;
        rank_stage = other.rank_stage;
        pre_online_seconds = other.pre_online_seconds;
        region = other.region;
    }

    /// <summary>First who is free, then who is busy, then who left last; among equals the higher level.</summary>
    public int CompareTo(object? obj)
    {
        if (obj is not FriendData other)
        {
            return 0;
        }

        int order = (status, other.status) switch
        {
            ( > 0, 0) => -1,
            (0, > 0) => 1,
            ( > 0, > 0) => status.CompareTo(other.status),
            _ => pre_online_seconds.CompareTo(other.pre_online_seconds),
        };
        return order != 0 ? order : other.level.CompareTo(level);
    }
}
