using System.Diagnostics;
using System.Runtime.CompilerServices;
using BackEnd;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// The whole client without a window, and the real back end that it talks to over loopback. Other players are
/// <c>Server.Join(name)</c>.
/// </summary>
public sealed class OnlineGame : IDisposable
{
    /// <summary>Nothing on this machine takes longer to answer, however busy it is.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(5);

    private readonly HashSet<object> _silent = [];
    private readonly bool _ownsServer;
    private readonly Shake _shake = new();

    /// <param name="server">A back end that outlives this game; else it gets one of its own.</param>
    /// <param name="dataFolder">The player's folder, for a game that is to find what an earlier one has left.</param>
    public OnlineGame(TestServer? server = null, string? dataFolder = null)
    {
        _ownsServer = server is null;
        Server = server ?? new TestServer();
        Game = new GameProcess(dataFolder: dataFolder);
        Server.Complained += TellGame;
        Game.Engine.CatchUp = AwaitAll;
        Game.ChooseBackEnd(new BackEndAddress("127.0.0.1", Server.Running.WebPort, Server.Running.PublicKey));
    }

    public TestServer Server { get; }

    public GameProcess Game { get; }

    public Engine Engine => Game.Engine;

    /// <summary>
    /// Plays until something holds. The first seconds pass as fast as they can, and after them frames take their real
    /// time, so that what another thread brings is not outrun by the game's time-outs.
    /// </summary>
    public static void PlayUntil(
        Engine engine, Func<bool> holds, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        Stopwatch watch = Stopwatch.StartNew();
        for (int frame = 0; !holds(); frame++)
        {
            Assert.True(watch.Elapsed.TotalMinutes < 2, $"This never came true: {what}");
            if (frame > 4 * 60)
            {
                engine.AwaitAnswer();
            }

            engine.Step();
        }
    }

    /// <inheritdoc cref="PlayUntil(Engine, Func{bool}, string)"/>
    public void PlayUntil(Func<bool> holds, [CallerArgumentExpression(nameof(holds))] string what = "") => PlayUntil(
        Engine,
        () => Game.Problems is [Problem first, ..]
            ? throw new InvalidOperationException(first.Text, first.Error)
            : holds(),
        what);

    /// <summary>Sends a request with the callback that it is given, and plays until the reply has come.</summary>
    public string Ask(Action<HqSocket.CallBackData> request)
    {
        string reply = "";
        request(text => reply = text);
        PlayUntil(() => reply.Length > 0);
        return reply;
    }

    /// <summary>
    /// Plays until the back end has handled all that was sent, with what its answers had the game ask next, and the game
    /// all that was pushed. Then both must agree on what the account has.
    /// </summary>
    public void Settle()
    {
        do
        {
            Ask(reply => HttpModule.instance.GetPush(callBack: reply));
        }
        while (HqFuncSocket.instance.IsAsking);

        if (!Server.Peek(Holdings.Stored).SequenceEqual(Holdings.Shown()))
        {
            // A push may have made the game ask once more.
            Ask(reply => HttpModule.instance.GetPush(callBack: reply));
        }

        Assert.Equal(Server.Peek(Holdings.Stored), Holdings.Shown());
    }

    /// <summary>Has everybody at level three, where the ladder opens.</summary>
    public void OpenLadder()
    {
        Server.Execute($"UPDATE accounts SET exp = 300");
        UserData user = UsersDataManager.instance.playUserData;
        (user.exp, user.level) = (300, 3);
    }

    /// <summary>Logs in without the title, as a user who has his name and characters 2 and 5. Returns his id.</summary>
    public int LogIn(string name = "Me")
    {
        MatchManager.SetIsActived(true);
        HqFuncSocket.instance.InitConnect("127.0.0.1", Server.Running.FunctionPort);
        JToken detail = Reply.Detail(Ask(reply => HttpModule.instance.GameLogin(name, "secret", "", callBack: reply)));
        UserData user = UsersDataManager.instance.playUserData;
        (user.uid, user.sid) = (detail.Int("uid"), detail.Text("sid"));
        (user.userName, user.level, user.exp) = (name, detail.Int("level"), detail.Int("exp"));
        (user.coin, user.cash) = (detail.Int("coin"), detail.Int("cash"));
        LobbyNews.Take((key, otherwise) => detail.Int(key, otherwise));
        Ask(reply => HttpModule.instance.SetUserName(user.sid, name, 1, callBack: reply));
        Ask(reply => HttpModule.instance.SelectInitRole(user.sid, 1, callBack: reply));
        return user.uid;
    }

    public void Dispose()
    {
        Server.Complained -= TellGame;
        Game.Dispose();
        if (_ownsServer)
        {
            Server.Dispose();
        }
    }

    /// <summary>
    /// Waits until nothing is on its way between game and back end: else it would depend on the machine in which frame an
    /// answer or a push arrives. While a test holds the back end, its silence is meant, and so is that of another server.
    /// </summary>
    private void AwaitAll(IReadOnlyCollection<Task> asked)
    {
        SpinWait wait = default;
        for (Stopwatch watch = Stopwatch.StartNew(); !Server.IsHeld && OnItsWay(asked).Any(); wait.SpinOnce())
        {
            if (watch.Elapsed > s_patience)
            {
                _silent.UnionWith(OnItsWay(asked));
            }
        }

        _shake.HoldBack(Lines());
    }

    /// <summary>The requests without an answer, and the ends of lines over which not all has come that was sent.</summary>
    private IEnumerable<object> OnItsWay(IEnumerable<Task> asked)
    {
        IEnumerable<object> requests = asked.Where(answer => !answer.IsCompleted);
        return requests.Concat(Lines().Where(IsBusy).Select(line => line.Sent.From ?? (object)line)).Except(_silent);

        bool IsBusy(HqSocket line) => line.IsKnocking || (line.IsConnected()
            && !Server.Running.World.Connections.Any(other => Equals(other.Value, line.Sent.From)
                && (other.Key.Heard, other.Key.Told) == (line.Sent.Bytes, line.Heard)));
    }

    private static List<HqSocket> Lines() => Scene.Find(nameof(HqSocket))?.GetAllInChildren<HqSocket>() ?? [];

    private static void TellGame(string complaint) => Log.Error($"server: {complaint}");
}
