namespace BackEnd;

/// <summary>Those who are logged in. An account has one connection, and a connection one account.</summary>
public sealed class Players(World world)
{
    private readonly Dictionary<int, Player> _byUid = [];

    public IReadOnlyCollection<Player> All => _byUid.Values;

    public Player? Find(int uid) => _byUid.GetValueOrDefault(uid);

    /// <summary>For how long an account's player has not been here.</summary>
    public long SecondsAway(Account account) => _byUid.ContainsKey(account.Uid) ? 0 : Math.Max(0, world.Now - account.Seen);

    /// <summary>Takes a player out of his queue, his match and his party.</summary>
    public void Free(Player player, bool isLost = false)
    {
        world.Queues.Leave(player, isLost);
        world.Parties.Leave(player);
        player.PlaysAlone = false;
        if (!isLost)
        {
            StopWatching(player);
        }
    }

    /// <summary>Frees a player's place in the stands.</summary>
    public static void StopWatching(Player player)
    {
        player.Watched?.DismissWatcher(player.Uid);
        player.Watched = null;
    }

    /// <summary>A new session begins. Whoever had the earlier one is thrown out.</summary>
    internal void LogIn(int uid, Connection connection)
    {
        if (Find(uid) is { } earlier)
        {
            if (earlier.Connection != connection)
            {
                earlier.Push(Refusal.LoggedInElsewhere());
            }

            Note(earlier.Connection);
            Disconnect(earlier.Connection);
        }

        Connect(uid, connection);
        StopWatching(connection.Player!);
        Note(uid);
    }

    /// <summary>
    /// A session goes on over this connection, which may take the place of one that has silently died.
    /// </summary>
    internal void Connect(int uid, Connection connection)
    {
        if (connection.Player?.Uid == uid)
        {
            return;
        }

        Note(connection);
        Disconnect(connection);
        if (Find(uid) is { } player)
        {
            player.Connection.Player = null;
            player.Connection = connection;
        }
        else
        {
            // Whom a match awaits is still the same player, in his party too.
            player = world.MatchServers.Awaiting(uid)?.Room.TakeBack(uid)
                ?? new Player(world, uid, connection) { Watched = world.MatchServers.WatchedBy(uid) };
            (player.Connection, player.Since) = (connection, world.Uptime);
            _byUid[uid] = player;
            world.Queues.NoteCrowd();
        }

        connection.Player = player;
    }

    /// <summary>Writes down until when a connection's player was here, and what he is owed.</summary>
    internal void Note(Connection connection)
    {
        if (connection.Player is { } player)
        {
            PlayTime.Keep(world, player);
            player.Since = world.Uptime;
            GiveBackHorns(player);
            Note(player.Uid);
        }
    }

    /// <summary>A connection's player has gone. That writes nothing, so it holds on a disk that is full, too.</summary>
    internal void Disconnect(Connection connection)
    {
        if (connection.Player is { } player)
        {
            connection.Player = null;
            _byUid.Remove(player.Uid);
            if (player.Room is not null && world.MatchServers.Awaiting(player.Uid) is not null)
            {
                player.Room = null;
            }
            else
            {
                Free(player, isLost: true);
            }

            world.Queues.NoteCrowd();
        }
    }

    /// <summary>Those that he has spent, and had no time to blow.</summary>
    private void GiveBackHorns(Player player)
    {
        if (player.Horns > 0)
        {
            world.Bank.Grant(player.Uid, $"item:{Reward.Horn}:{player.Horns}");
            player.Horns = 0;
        }
    }

    /// <summary>Notes that he was here a moment ago.</summary>
    private void Note(int uid) => world.Database.Execute($"UPDATE accounts SET seen = {world.Now} WHERE uid = {uid}");
}
