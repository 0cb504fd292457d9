using Zanra;

/// <summary>
/// A real match server and real clients, each on a <see cref="Machine"/>, in step over delayed cables.
/// </summary>
internal sealed class Arena : IDisposable
{
    public const int FramesASecond = 60;

    private const int HiccupEvery = 150;

    private readonly Queue<Plug> _newcomers = [];
    private readonly ulong _seed;

    /// <summary>Starts the server, has it prepared before it loads, and plays until its port is open.</summary>
    public Arena(RoomFile room, int milliseconds = 0, ulong seed = 1, Action<Machine>? prepare = null)
    {
        (Room, Delay, _seed) = (room, milliseconds * FramesASecond / 1000, seed);
        Server.Do((room.Write(), seed, _newcomers), static with => Here.Serve(with.Item1, with.seed, with._newcomers));
        prepare?.Invoke(Server);
        PlayUntil(() => Server.Ask(static () => Here.IsOpen), 5, "the server to open");
    }

    public RoomFile Room { get; }

    /// <summary>Frames that a message takes.</summary>
    public int Delay { get; set; }

    public Machine Server { get; } = Machine.Number(0);

    /// <summary>The clients that run, by their accounts.</summary>
    public SortedDictionary<int, Machine> Clients { get; } = [];

    /// <summary>The latest cable of each account.</summary>
    public Dictionary<int, Cable> Cables { get; } = [];

    /// <summary>Accounts that cannot reach the server.</summary>
    public HashSet<int> Offline { get; } = [];

    /// <summary>Told after every frame.</summary>
    public Action? Stepped { get; set; }

    public long Frame { get; private set; }

    /// <summary>Frames for which all lines hold back what is said, again and again; then it comes in a heap.</summary>
    public int Hiccup { get; set; }

    /// <summary>Frames of the server in which each client's machine draws one picture, in turn.</summary>
    public int FramesAPicture { get; set; } = 1;

    public GameBehaviour.ID State => StateOf(Server);

    public ResultFile? Result => Server.Ask(static () => Here.Result) is { } json ? ResultFile.Read(json) : null;

    /// <summary>
    /// A room in which the first so many players are humans, in turn of both teams, with accounts from 1.
    /// </summary>
    public static RoomFile RoomOf(GameMode mode, int humans, float seconds = 30, int observers = 0)
    {
        int teamSize = mode switch { GameMode.MULTI_1ON1 => 1, GameMode.MULTI_2ON2 => 2, _ => 3 };
        return new RoomFile
        {
            Mode = (int)mode,
            Seconds = seconds,
            NetworkKey = "match",
            Players =
            [
                .. Enumerable.Range(0, 2 * teamSize).Select(i => new RoomFile.Player
                {
                    Uid = i < humans ? i + 1 : 0,
                    Name = $"Player{i + 1}",
                    Team = i % 2,
                    Character = HeadlessMatch.Players[(i / 2) + (i % 2 * 3)],
                }),
            ],
            Seats =
            [
                .. Enumerable.Range(1, humans + observers)
                    .Select(uid => new RoomFile.Seat(uid, $"key{uid}", Watches: uid > humans ? 1 : 0)),
            ],
        };
    }

    public static GameBehaviour.ID StateOf(Machine machine) => (GameBehaviour.ID)machine.Ask(static () => Here.State);

    /// <summary>Starts an account's client, in place of the one that he may have had.</summary>
    public Machine Join(int uid)
    {
        Machine client = Clients[uid] = Machine.Number(uid);
        Func<Plug?> dial = () => Offline.Contains(uid) ? null : (Cables[uid] = Connect()).ClientEnd;
        client.Do(
            (ticket: Room.TicketFor(uid, 1).Write(), seed: _seed + (ulong)(100 * uid), dial),
            static with => Here.Join(with.ticket, with.seed, with.dial));
        return client;
    }

    /// <summary>Lays a new cable to the server's port.</summary>
    public Cable Connect()
    {
        Cable cable = new(() => Frame, () => Delay + (int)Math.Max(0, Hiccup - (Frame % HiccupEvery)));
        _newcomers.Enqueue(cable.ServerEnd);
        return cable;
    }

    /// <summary>Has an account's process stand still for so many seconds, while all others go on.</summary>
    public void Stop(int uid, double seconds)
    {
        Clients.Remove(uid, out Machine? client);
        Play(seconds);
        Clients[uid] = client!;
        client!.Do(seconds, static seconds => Here.Engine.Clock.Miss(seconds));
    }

    /// <summary>Ends an account's program without a word to the server.</summary>
    public void Kill(int uid)
    {
        Cables[uid].IsDead = true;
        Cables[uid].Cut();
        Clients[uid].Do(Here.Stop);
        Clients.Remove(uid);
    }

    public void Play(double seconds)
    {
        for (long end = Frame + (long)(seconds * FramesASecond); Frame < end;)
        {
            Step();
        }
    }

    public void PlayUntil(Func<bool> condition, double within, string what)
    {
        for (long end = Frame + (long)(within * FramesASecond); !condition(); Step())
        {
            if (Frame >= end)
            {
                Assert.Fail($"Waited {within} s in vain for {what}; the server is in {State}.");
            }
        }
    }

    public void Dispose()
    {
        foreach (Machine machine in Clients.Values.Append(Server))
        {
            machine.Do(Here.Stop);
        }
    }

    private void Step()
    {
        Frame++;
        foreach ((int uid, Machine machine) in Clients.Prepend(new(0, Server)))
        {
            int frames = uid == 0 ? 1 : FramesAPicture;
            if ((Frame + uid) % frames == 0)
            {
                machine.Do((double)frames / FramesASecond, Here.Step);
            }

            if (machine.Ask(static () => Here.Errors) is [string error, ..])
            {
                Assert.Fail($"{(uid == 0 ? "The server" : $"Client {uid}")} at {Frame / 60.0:0.00} s: {error}");
            }
        }

        Stepped?.Invoke();
    }
}
