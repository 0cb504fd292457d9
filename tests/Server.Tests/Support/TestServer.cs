using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Microsoft.Extensions.Time.Testing;

namespace BackEnd;

/// <summary>
/// The real back end in this process, on free ports of loopback and with a folder of its own. Its clock stands until
/// the test moves it. Whatever it logs fails the test.
/// </summary>
public sealed class TestServer : IDisposable
{
    private readonly List<Peer> _peers = [];

    /// <summary>They keep the back end's places while it is stopped.</summary>
    private readonly Socket[] _ports = [ReservePort(), ReservePort(), ReservePort()];

    private readonly ServerOptions _options;
    private bool _isRunning;
    private int _looks;

    /// <param name="change">Gives it other options, such as a game for its matches.</param>
    public TestServer(Func<ServerOptions, ServerOptions>? change = null)
    {
        int[] ports = Array.ConvertAll(_ports, port => ((IPEndPoint)port.LocalEndPoint!).Port);
        _options = new ServerOptions(Folder)
        {
            WebPort = ports[0],
            FunctionPort = ports[1],
            ChatPort = ports[2],
            Clock = Clock,
            PasswordRounds = 1,
            MostMessages = 10_000,
            Log = Note,
        };
        _options = change?.Invoke(_options) ?? _options;
        Running = Launch();

        // Else everybody would be greeted with the reward of his first day, which covers the lobby.
        Execute($"""
            CREATE TRIGGER greeted AFTER INSERT ON accounts BEGIN INSERT INTO claims VALUES (new.uid, 'newcomer/1'); END
            """);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("test-server-").FullName;

    public TestClock Clock { get; } = new();

    public ConcurrentQueue<string> Logged { get; } = new();

    /// <summary>Told of what is logged, on the thread that did.</summary>
    public event Action<string>? Complained;

    public BackEndServer Running { get; private set; }

    public string Url => $"http://127.0.0.1:{_options.WebPort}";

    /// <summary>A port that the system gives to nobody. While this socket doesn't listen, another may.</summary>
    public static Socket ReservePort()
    {
        Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    /// <summary>A connection to the function port over which nobody has logged in.</summary>
    public Peer Connect(string from = "127.0.0.1")
        => Keep(new Peer(_options.FunctionPort, from: IPAddress.Parse(from)));

    /// <summary>A new user who stands in the lobby.</summary>
    public Peer Join(string name) => Connect().Join(name);

    public Peer[] Join(int count) => [.. Enumerable.Range(0, count).Select(_ => Join($"Peer{_peers.Count + 1}"))];

    /// <summary>Makes friends of two users.</summary>
    public void Befriend(Peer one, Peer other) => Befriend(one.Uid, other.Uid);

    /// <inheritdoc cref="Befriend(Peer, Peer)"/>
    public void Befriend(int one, int other) => Assert.True(Peek(world => world.Friends.Join(one, other)));

    /// <summary>Puts users into a new club, the first as its leader. Returns its number.</summary>
    public int FoundClub(string name, params Peer[] members) => Peek(world =>
    {
        int club = (int)world.Database.Number($"""
            INSERT INTO clubs (name, sought, notice, badge, status, rank_stage)
            VALUES ({name}, {name.ToUpperInvariant()}, '', '3_5_12', 2, 0) RETURNING id
            """);
        foreach ((int index, Peer member) in members.Index())
        {
            world.Database.Execute(
                $"INSERT INTO club_members VALUES ({member.Uid}, {club}, {(index == 0 ? 1 : 3)}, {world.Now})");
        }

        return club;
    });

    /// <summary>New users of level 3 who have met in the first room, and are all ready for its match.</summary>
    public Peer[] Picked(int queue, int people) => Picked(queue, Join(people));

    /// <inheritdoc cref="Picked(int, int)"/>
    public Peer[] Picked(int queue, Peer[] peers)
    {
        Execute($"UPDATE accounts SET exp = 300");
        string room = $"{QueueKind.Of(queue).IndexKey}=1&type={queue}";
        foreach (string step in (string[])["StartMatching", "MatchingReady", "GameReady"])
        {
            foreach (Peer peer in peers)
            {
                peer.Tell(step, room);
                peer.Ask("CheckIfTimeOut");
            }
        }

        return peers;
    }

    /// <summary>Has the first invite the others into a custom room, where all are ready for its match at once.</summary>
    public void EnterCustomMatch(Peer[] peers, bool isTeamControl = false)
    {
        foreach (Peer friend in peers[1..])
        {
            peers[0].Tell("MatchInviteFriend", $"fuid={friend.Uid}&mode=1&pos=0");
            friend.Tell("ReplyMatchInvite", $"reply=1&teamid={friend.Await(PushKey.FriendInvitePop).Number("teamid")}");
            friend.Drain();
        }

        string index = peers.Length == 2 && !isTeamControl ? "index" : "sindex";
        peers[0].Tell("SetTeamControl", $"on={(isTeamControl ? 1 : 0)}");
        peers[0].Tell("StartRoomMatch");
        foreach (Peer peer in peers)
        {
            peer.Await(PushKey.StartTeamRoomGame);
            peer.Tell("GameReady", $"{index}=1");
        }
    }

    public Peer ConnectToChat(IPAddress? from = null)
        => Keep(new Peer(_options.ChatPort, isChat: true, from));

    /// <summary>Looks into the back end, or changes it, between two requests.</summary>
    public T Peek<T>(Func<World, T> look)
    {
        Interlocked.Increment(ref _looks);
        try
        {
            return Running.World.Act(() => look(Running.World));
        }
        finally
        {
            Interlocked.Decrement(ref _looks);
        }
    }

    /// <summary>Whether a test keeps the back end from doing anything.</summary>
    public bool IsHeld => Volatile.Read(ref _looks) > 0;

    /// <summary>Has all that comes in wait until the end of its use.</summary>
    public IDisposable Hold()
    {
        ManualResetEventSlim isHeld = new(), isOver = new();
        Task hold = Task.Run(() => Peek(_ =>
        {
            isHeld.Set();
            isOver.Wait();
            return true;
        }));
        isHeld.Wait();
        return new Release(() =>
        {
            isOver.Set();
            hold.Wait();
        });
    }

    /// <summary>Changes the database: <c>Execute($"UPDATE accounts SET exp = 300")</c>.</summary>
    public void Execute(FormattableString sql) => Peek(world => world.Database.Execute(sql));

    /// <summary>Lets time pass while nobody is there, and has a user come back.</summary>
    public Peer Return(string name, TimeSpan after)
    {
        Stop();
        Clock.Advance(after);
        Restart();
        Peer peer = Connect();
        peer.LogIn(name);
        return peer;
    }

    /// <summary>Closes the ports and every connection.</summary>
    public void Stop()
    {
        if (_isRunning)
        {
            _isRunning = false;
            Task.Run(() => Running.DisposeAsync().AsTask()).GetAwaiter().GetResult();
        }
    }

    /// <summary>Starts anew with the same folder and ports.</summary>
    public void Restart()
    {
        Stop();
        Running = Launch();
    }

    public void Dispose()
    {
        _peers.ForEach(peer => peer.Dispose());
        Stop();
        Array.ForEach(_ports, port => port.Dispose());
        Directory.Delete(Folder, recursive: true);
        Assert.Empty(Logged);
    }

    private void Note(string complaint)
    {
        Logged.Enqueue(complaint);
        Complained?.Invoke(complaint);
    }

    private BackEndServer Launch()
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                BackEndServer server = Task.Run(() => BackEndServer.Start(_options)).GetAwaiter().GetResult();
                _isRunning = true;
                return server;
            }
            catch (IOException) when (attempt < 200)
            {
                // A process that another test starts at this moment has the closed ports, too, until it runs its own program.
                Thread.Sleep(50);
            }
        }
    }

    private Peer Keep(Peer peer)
    {
        _peers.Add(peer);
        return peer;
    }

    /// <summary>It stands until the test moves it, and can be set like that of a machine: then no time has passed.</summary>
    public sealed class TestClock() : FakeTimeProvider(new DateTimeOffset(2030, 6, 1, 12, 0, 0, TimeSpan.Zero))
    {
        /// <summary>Nothing in the back end waits for longer.</summary>
        private static readonly TimeSpan s_longestWait = TimeSpan.FromHours(1);

        private TimeSpan _ahead;

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + _ahead;

        public override long GetTimestamp() => base.GetUtcNow().Ticks;

        public void PutAhead(TimeSpan by) => _ahead += by;

        /// <summary>
        /// Lets time pass. What runs every second does so only in the last hour: over a week that took minutes on a busy machine,
        /// and whoever was connected counted as gone.
        /// </summary>
        public new void Advance(TimeSpan by)
        {
            if (by > s_longestWait)
            {
                AdjustTime(base.GetUtcNow() + by - s_longestWait);
                by = s_longestWait;
            }

            base.Advance(by);
        }
    }

    private sealed class Release(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
