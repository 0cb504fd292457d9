using System.Collections.Concurrent;
using System.Net;
using System.Threading.Channels;

namespace BackEnd;

/// <summary>
/// All that the back end knows. One thing happens in it at a time, within <see cref="Act{T}"/>, so no handler ever
/// thinks of threads.
/// </summary>
public sealed class World : IDisposable
{
    private readonly Lock _gate = new();
    private readonly List<(Connection To, ushort Key, string Text)> _outbox = [];
    private readonly Channel<Turn> _turns = Channel.CreateUnbounded<Turn>(new() { SingleReader = true });
    private readonly long _start;
    private readonly ITimer _looking;
    private bool _isClosed;

    public World(ServerOptions options)
    {
        (Options, _start) = (options, options.Clock.GetTimestamp());
        Directory.CreateDirectory(options.Folder);
        KeepToUser(options.Folder);
        Key = new SigningKey(Path.Combine(options.Folder, "signing-key.pem"));
        Database = new Database(Path.Combine(options.Folder, "accounts.db"));
        Accounts = new Accounts(Database);
        Passwords = new Passwords(options.PasswordRounds);
        Guesses = new Guesses(this);
        Players = new Players(this);
        Friends = new Friends(this);
        Clubs = new Clubs(this);
        ClubWeeks = new ClubWeeks(this);
        Queues = new Queues(this);
        Parties = new Parties(this);
        MatchServers = new MatchServers(this);
        Ladder = new Ladder(this);
        Bank = new Bank(this);
        News = new News(this);
        Mails = new Mails(this);
        Rankings = new Rankings(this);
        Scripts = new ScriptFolder(this, Path.Combine(options.Folder, "scripts"));
        Banner = new Banner(this);
        Doors = new Doors(this);
        OtherServers = new OtherServers(this);
        _looking = After(TimeSpan.FromSeconds(1), LookAtFolder, repeats: true);
        MatchServers.TakeOver();
        _ = TakeTurns();
    }

    public ServerOptions Options { get; }

    public SigningKey Key { get; }

    public Database Database { get; }

    public Accounts Accounts { get; }

    public Passwords Passwords { get; }

    public Guesses Guesses { get; }

    /// <summary>Who is logged in.</summary>
    public Players Players { get; }

    public Friends Friends { get; }

    public Clubs Clubs { get; }

    public ClubWeeks ClubWeeks { get; }

    public Queues Queues { get; }

    public Parties Parties { get; }

    public MatchServers MatchServers { get; }

    public Ladder Ladder { get; }

    public Bank Bank { get; }

    public News News { get; }

    public Mails Mails { get; }

    public Rankings Rankings { get; }

    public ScriptFolder Scripts { get; }

    internal Banner Banner { get; }

    internal Doors Doors { get; }

    internal OtherServers OtherServers { get; }

    /// <summary>Everybody's lines, with their other ends. Two lines to two ports may come from the same end.</summary>
    public ConcurrentDictionary<Connection, EndPoint?> Connections { get; } = [];

    /// <summary>Seconds since 1970.</summary>
    public long Now => Options.Clock.GetUtcNow().ToUnixTimeSeconds();

    public Day Today => Day.At(Now);

    /// <summary>For how long the back end runs. It goes on evenly whatever somebody sets the clock to.</summary>
    public TimeSpan Uptime => Options.Clock.GetElapsedTime(_start);

    /// <summary>
    /// Does something alone and in one transaction. Its pushes go out once that is committed; if it throws, the
    /// database stays as it was and nobody is told anything. What lives in memory is not put back, so refuse first.
    /// </summary>
    public T Act<T>(Func<T> work)
    {
        lock (_gate)
        {
            ObjectDisposedException.ThrowIf(_isClosed, this);
            if (Ladder.HasTurned())
            {
                // By itself: whoever comes first after a season's end may be refused.
                ActUnasked(Ladder.SettlePastSeasons);
                ActUnasked(Rankings.SettlePastSeasons);
            }

            try
            {
                T result = Database.InTransaction(() =>
                {
                    T done = work();
                    Friends.TellStates();
                    return done;
                });
                _outbox.ForEach(static letter => letter.To.Send(letter.Key, letter.Text));
                return result;
            }
            finally
            {
                _outbox.Clear();
            }
        }
    }

    /// <inheritdoc cref="Act{T}"/>
    public void Act(Action work) => Act(() =>
    {
        work();
        return true;
    });

    /// <summary>
    /// Acts when those who asked before have done so. Waiting for that holds no thread, and all who wait at the same time
    /// share one write to the disk: else a crowd that writes would keep everybody else waiting.
    /// </summary>
    public async Task<T> ActInTurn<T>(Func<T> work)
    {
        T? result = default;
        Turn turn = new(() => result = work());
        ObjectDisposedException.ThrowIf(!_turns.Writer.TryWrite(turn), this);
        await turn.Done.Task;
        return result!;
    }

    /// <inheritdoc cref="ActInTurn{T}"/>
    public Task ActInTurn(Action work) => ActInTurn(() =>
    {
        work();
        return true;
    });

    /// <summary>Acts after a while, unless the timer is disposed first.</summary>
    public ITimer After(TimeSpan delay, Action work, bool repeats = false) => Options.Clock.CreateTimer(
        _ => ActUnasked(work), null, delay, repeats ? delay : Timeout.InfiniteTimeSpan);

    /// <summary>
    /// Ends all matches. Returns when everybody has been told so, or takes too long to listen: without the word, a player
    /// would try for minutes to come back to a match that is gone.
    /// </summary>
    internal async Task CallOffMatches()
    {
        Task[] sent = [];
        ActUnasked(MatchServers.CallOff);
        ActUnasked(() => sent = [.. Players.All.Select(player => player.Connection.Finish())]);
        await Task.WhenAny(Task.WhenAll(sent), Task.Delay(TimeSpan.FromSeconds(1)));
    }

    public void Dispose()
    {
        // Some may not have asked yet how their match has ended.
        ActUnasked(MatchServers.Collect);
        lock (_gate)
        {
            _isClosed = true;
            _turns.Writer.Complete();
            MatchServers.Dispose();
            _looking.Dispose();
            OtherServers.Dispose();
            Database.Dispose();
            Key.Dispose();
        }
    }

    /// <summary>Acts where nobody waits for a reply: a failure is logged, and a closed world is left alone.</summary>
    internal void ActUnasked(Action work)
    {
        try
        {
            Act(work);
        }
        catch (Exception error)
        {
            if (!_isClosed)
            {
                Options.Log(error.ToString());
            }
        }
    }

    /// <summary>Does a part of the current act. What fails leaves nothing behind, and the rest as it is.</summary>
    internal Exception? Try(Action part)
    {
        int posted = _outbox.Count;
        try
        {
            Database.InPart(part);
            return null;
        }
        catch (Exception error) when (Database.IsInTransaction)
        {
            _outbox.RemoveRange(posted, _outbox.Count - posted);
            return error;
        }
    }

    /// <summary>Has a frame sent when the current act has succeeded.</summary>
    internal void Post(Connection to, ushort key, string text) => _outbox.Add((to, key, text));

    /// <summary>Keeps this machine's other users from reading the accounts, where the disk knows such rights.</summary>
    private static void KeepToUser(string folder)
    {
        try
        {
            if (!OperatingSystem.IsWindows())
            {
                File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // It is a stick, or somebody else's folder.
        }
    }

    /// <summary>Its host may have written something.</summary>
    private void LookAtFolder()
    {
        Scripts.Follow();
        Banner.Follow();
        Doors.Follow();
        OtherServers.Follow();
    }

    private async Task TakeTurns()
    {
        while (await _turns.Reader.WaitToReadAsync())
        {
            List<Turn> turns = [];
            while (_turns.Reader.TryRead(out Turn? turn))
            {
                turns.Add(turn);
            }

            try
            {
                Act(() => turns.ForEach(turn => turn.Error = Try(turn.Work)));
                turns.ForEach(static turn => turn.End(turn.Error));
            }
            catch (Exception error)
            {
                turns.ForEach(turn => turn.End(error));
            }
        }
    }

    private sealed record Turn(Action Work)
    {
        public TaskCompletionSource Done { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Exception? Error { get; set; }

        public void End(Exception? error)
        {
            if (error is null)
            {
                Done.SetResult();
            }
            else
            {
                Done.SetException(error);
            }
        }
    }
}
