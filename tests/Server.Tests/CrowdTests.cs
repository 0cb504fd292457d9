using System.Diagnostics;
using System.Net;
using System.Text.Json;

namespace BackEnd;

/// <summary>Strangers flood the back end, and those who behave hardly notice it.</summary>
public sealed class CrowdTests : IDisposable
{
    private const string Strangers = "127.0.0.2";

    private readonly TestServer _server = new(options => options with { PasswordRounds = 50_000 });
    private readonly Peer _ann;

    /// <summary>What Ann's wishes take while nobody disturbs her: that says how busy this machine is.</summary>
    private readonly long[] _calm;

    public CrowdTests()
    {
        _ann = _server.Join("Ann");
        _calm = Waits();
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void SilentConnectionsLeaveRoomForOtherAddresses()
    {
        Peer[] silent = [.. Enumerable.Range(0, 110).Select(_ => _server.Connect(Strangers))];
        Assert.Equal(10, silent.Count(peer => !IsServed(peer)));
        AssertNobodyWaits();

        silent[0].Dispose();
        SpinWait.SpinUntil(() => IsServed(_server.Connect(Strangers)), TimeSpan.FromSeconds(5));
        Assert.True(IsServed(silent[1]));
    }

    [Fact]
    public void GuessesAtPasswordsHoldUpNobodyElse()
    {
        Peer[] thieves = [.. Enumerable.Range(0, 64).Select(_ => _server.Connect(Strangers))];
        Array.ForEach(thieves, thief => thief.Begin("login", "account=Ann&pwd=guess"));
        AssertNobodyWaits();
        Assert.All(thieves, thief => Assert.Equal(4, thief.AwaitElement(2001).Number("err")));
        _server.Logged.Clear();
    }

    [Fact]
    public void WritingWithoutPauseHoldsUpNobodyElse()
    {
        Peer[] writers = [.. Enumerable.Range(1, 50).Select(i => _server.Connect($"127.0.1.{i}"))];
        int[] logins = [.. writers.Select((writer, i) => writer.Begin("login", $"account=writer{i}&pwd=secret"))];
        Assert.All(writers.Zip(logins), login => Assert.Equal(0, login.First.AwaitElement(login.Second).Number("err")));
        for (int i = 0; i < 100 * writers.Length; i++)
        {
            // Without a session a request counts for whoever has logged in over its connection.
            int writer = i % writers.Length;
            writers[writer].Begin("SetUserName", $"name=Writer{writer}&iconid={1 + (i / writers.Length % 2)}");
        }

        AssertNobodyWaits();
    }

    [Fact]
    public void OneWhoNeverStopsTalkingCutsNobodyOff()
    {
        Peer talker = _server.Connect(Strangers).Join("Talker");
        (Peer loud, Peer quiet) = (_server.ConnectToChat(IPAddress.Parse(Strangers)), _server.ConnectToChat());
        Say(quiet, _ann, null);
        for (int i = 0; i < 5000; i++)
        {
            Say(loud, talker, $"me, me {i}");
        }

        AssertNobodyWaits();
        Peer bob = _server.Join("Bob");
        Say(_server.ConnectToChat(), bob, "hello");
        List<string> heard = [];
        while (!heard.Exists(text => text.Contains("hello")))
        {
            heard.Add(quiet.Receive().Text);
        }

        Assert.InRange(heard.Count, 2, 20);
    }

    [Fact]
    public void WhoAsksAndDoesNotReadLosesHisLine()
    {
        using Peer greedy = new(_server.Running.FunctionPort, from: IPAddress.Parse(Strangers), isCramped: true);
        greedy.Join("Greedy");
        Assert.ThrowsAny<IOException>(() =>
        {
            for (int i = 0; i < 400; i++)
            {
                greedy.Begin("GetSkillData");
                Thread.Sleep(20);
            }
        });
        AssertNobodyWaits();
    }

    private static void Say(Peer chat, Peer user, string? msg)
        => chat.Send(JsonSerializer.Serialize(new { uid = $"{user.Uid}", type = "1", account_id = user.Sid, msg }));

    private static bool IsServed(Peer peer)
    {
        try
        {
            return peer.Try("GetLuaInfo")["err"] is not null;
        }
        catch (IOException)
        {
            return false;
        }
    }

    private void AssertNobodyWaits() => Assert.All(
        Waits().Zip(_calm), wait => Assert.InRange(wait.First, 0, 500 + (5 * wait.Second)));

    /// <summary>Milliseconds for a question, for one that writes and for a login: the middle ones of several tries.</summary>
    private long[] Waits()
    {
        Action[] wishes =
        [
            () => _ann.Ask("GetFriendList"),
            () => _ann.Ask("SetUserName", "name=Ann&iconid=3"),
            () => Assert.Equal(0, _server.Connect("127.0.0.3").LogIn("Cy").Number("err")),
        ];
        return Array.ConvertAll(wishes, wish => Enumerable.Range(0, 5).Select(_ => Measure(wish)).Order().ElementAt(2));
    }

    private static long Measure(Action wish)
    {
        Stopwatch clock = Stopwatch.StartNew();
        wish();
        return clock.ElapsedMilliseconds;
    }
}
