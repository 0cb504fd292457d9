namespace BackEnd;

/// <summary>Who is whose friend. What a friend does is told to those who are there.</summary>
public sealed class Friends(World world)
{
    /// <summary>So many friends an account can have.</summary>
    public const int Most = 50;

    /// <summary>The accounts whose players may do something else since the friends were last told.</summary>
    private readonly HashSet<int> _moved = [];

    /// <summary>What they were last told of each who is there.</summary>
    private readonly Dictionary<int, int> _told = [];

    private Database Database => world.Database;

    public List<int> Of(int uid)
        => Database.All($"SELECT friend FROM friends WHERE uid = {uid} ORDER BY rowid", row => row.GetInt32(0));

    public bool Are(int one, int other)
        => Database.Number($"SELECT count(*) FROM friends WHERE uid = {one} AND friend = {other}") > 0;

    public bool IsFull(int uid) => Database.Number($"SELECT count(*) FROM friends WHERE uid = {uid}") >= Most;

    /// <summary>Makes friends of two who both want it. False if one of them has no room for another.</summary>
    public bool Join(int one, int other)
    {
        if (IsFull(one) || IsFull(other))
        {
            return false;
        }

        foreach ((int uid, int friend) in ((int, int)[])[(one, other), (other, one)])
        {
            Database.Execute($"INSERT OR IGNORE INTO friends VALUES ({uid}, {friend})");
            Database.Execute($"DELETE FROM friend_wishes WHERE uid = {uid} AND asker = {friend}");
        }

        world.News.Tell(one, new { agree_friend_uid = other });
        world.News.Tell(other, new { agree_friend_uid = one });
        return true;
    }

    public void Part(int one, int other)
    {
        if (Database.Execute($"DELETE FROM friends WHERE {one} IN (uid, friend) AND {other} IN (uid, friend)") > 0)
        {
            world.News.Tell(one, new { del_uid = other });
            world.News.Tell(other, new { del_uid = one });
        }
    }

    /// <summary>Tells the friends that somebody has another name.</summary>
    internal void TellName(int uid, string name)
        => Of(uid).ForEach(friend => world.News.Tell(friend, new { change_name_uid = uid, change_name = name }));

    /// <summary>A player may have come, gone or begun something.</summary>
    internal void Follow(int uid) => _moved.Add(uid);

    /// <summary>Tells the friends of all who do something else now.</summary>
    internal void TellStates()
    {
        foreach (int uid in _moved)
        {
            int status = world.Players.Find(uid)?.Status ?? 0;
            if (status != _told.GetValueOrDefault(uid))
            {
                _told[uid] = status;
                Of(uid).ForEach(
                    friend => world.Players.Find(friend)?.Push(PushKey.FriendStatusChange, new { uid, status }));
            }
        }

        _moved.Clear();
    }
}
