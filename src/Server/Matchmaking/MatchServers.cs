using System.ComponentModel;

namespace BackEnd;

/// <summary>The matches between people that are being played, each in a process of its own.</summary>
public sealed class MatchServers(World world) : IDisposable
{
    private readonly List<RunningMatch> _running = [];

    public int Count => _running.Count;

    /// <summary>Holds a <see cref="MatchFolder"/> for each.</summary>
    internal string Folder { get; } = Path.Combine(world.Options.Folder, "rooms");

    /// <summary>Ends every process. Matches that have no result yet earn nothing.</summary>
    public void Dispose()
    {
        _running.ForEach(match => match.Dispose());
        _running.Clear();
    }

    /// <summary>Ends every match, and tells its players while they can still be told.</summary>
    internal void CallOff()
    {
        Collect();
        foreach (RunningMatch match in _running.ToArray())
        {
            match.Finish();
        }
    }

    /// <summary>All in a room have picked. They are sent to their match, or told that it is off.</summary>
    internal void Start(Room room, Draft draft)
    {
        if (world.Options.Game is [] || Count >= world.Options.MostMatches)
        {
            Queues.CallOff(room);
            return;
        }

        try
        {
            _running.Add(new RunningMatch(world, room, draft, match => _running.Remove(match)));
        }
        catch (Exception error) when (error is Win32Exception or IOException or UnauthorizedAccessException)
        {
            world.Options.Log($"A match's server could not start. {error.Message}");
            Queues.CallOff(room);
        }
    }

    /// <summary>The match that keeps an account's seat, whether or not its player is connected.</summary>
    internal RunningMatch? Awaiting(int uid) => _running.Find(match => match.Awaits(uid));

    internal RunningMatch? WatchedBy(int uid) => _running.Find(match => match.IsWatchedBy(uid));

    /// <summary>What <see cref="PushKey.MatchGone"/> says of a match that is over.</summary>
    internal object NewsOf(string guid) => new { guid, has_result = ServedResults.Has(world.Database, guid) ? 1 : 0 };

    /// <summary>The people of a room have gone while its process was starting.</summary>
    internal void Cancel(Room room) => _running.Find(match => match.Room == room)?.EndSoon();

    /// <summary>The match in which others can watch a player.</summary>
    internal RunningMatch? Showing(Player player)
        => player.Room is { HasBegun: true } room ? _running.Find(match => match.Room == room) : null;

    /// <summary>
    /// Pays what a back end that was killed has left unpaid, and tidies up behind it. What cannot be paid is put aside.
    /// </summary>
    internal void TakeOver()
    {
        foreach (string path in Directory.CreateDirectory(Folder).GetDirectories().Select(folder => folder.FullName))
        {
            try
            {
                MatchFolder folder = new(path);
                world.Act(() => folder.Credit(world));
                folder.Delete();
            }
            catch (Exception error)
            {
                world.Options.Log($"The match in \"{path}\" cannot be paid: {error.Message}");
                PutAside(path);
            }
        }
    }

    private void PutAside(string path)
    {
        try
        {
            string unpaid = Directory.CreateDirectory(Path.Combine(world.Options.Folder, "unpaid")).FullName;
            Directory.Move(path, Path.Combine(unpaid, Path.GetFileName(path)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            world.Options.Log(error.Message);
        }
    }

    /// <summary>Credits every match that has a result.</summary>
    internal void Collect() => _running.ForEach(match => match.Collect());

    internal bool IsRunning(string guid) => _running.Exists(match => match.Room.Guid == guid);

    /// <summary>Credits a match that has just ended: its players may ask before its process is gone.</summary>
    internal void Collect(string guid) => _running.Find(match => match.Room.Guid == guid)?.Collect();
}
