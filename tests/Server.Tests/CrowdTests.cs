using System.Diagnostics;
using System.Net;
using System.Text.Json;

namespace BackEnd;

/// <summary>Strangers flood the back end, and those who behave hardly notice it.</summary>
public sealed class CrowdTests : IDisposable
{
    private const string Strangers = "127.0.0.2";

    /// <summary>How often in a row a busy machine may look as if a crowd held others up.</summary>
    private const int MostTries = 20;

    private readonly TestServer _server = Open();
    private readonly Peer _ann;

    /// <summary>Nobody disturbs it, so it says how busy this machine is.</summary>
    private readonly TestServer _calmServer = Open();
    private readonly Peer _calmAnn;

    public CrowdTests() => (_ann, _calmAnn) = (_server.Join("Ann"), _calmServer.Join("Ann"));

    public void Dispose()
    {
        _server.Dispose();
        _calmServer.Dispose();
    }

    [Fact]
    public void SilentConnectionsLeaveRoomForOtherAddresses()
    {
        Peer[] silent = [.. Enumerable.Range(0, 110).Select(_ => _server.Connect(Strangers))];
        Peer[] served = [.. silent.Where(IsServed)];
        Assert.Equal(100, served.Length);
        AssertNobodyWaits();

        served[0].HangUp();
        Assert.True(IsServed(_server.Connect(Strangers)));
        Assert.True(IsServed(served[1]));
    }

    [Fact]
    public void GuessesAtPasswordsHoldUpNobodyElse()
    {
        Peer[] thieves = [.. Enumerable.Range(0, 64).Select(_ => _server.Connect(Strangers))];
        AssertNobodyWaits(() =>
        {
            // Else they would soon be sent away without a look at their guesses.
            _server.Clock.Advance(TimeSpan.FromHours(1));
            Array.ForEach(thieves, thief => thief.Begin("login", "account=Ann&pwd=guess"));
        });
        Assert.All(thieves, thief => Assert.Equal(4, thief.AwaitElement(2001).Number("err")));
        Array.ForEach(thieves, thief => thief.Drain());
        _server.Logged.Clear();
    }

    [Fact]
    public void WritingWithoutPauseHoldsUpNobodyElse()
    {
        Peer[] writers = [.. Enumerable.Range(1, 50).Select(i => _server.Connect($"127.0.1.{i}"))];
        int[] logins = [.. writers.Select((writer, i) => writer.Begin("login", $"account=writer{i}&pwd=secret"))];
        Assert.All(writers.Zip(logins), login => Assert.Equal(0, login.First.AwaitElement(login.Second).Number("err")));
        AssertNobodyWaits(() =>
        {
            for (int i = 0; i < 100 * writers.Length; i++)
            {
                // Without a session a request counts for whoever has logged in over its connection.
                int writer = i % writers.Length;
                writers[writer].Begin("SetUserName", $"name=Writer{writer}&iconid={1 + (i / writers.Length % 2)}");
            }
        });
    }

    [Fact]
    public void OneWhoNeverStopsTalkingCutsNobodyOff()
    {
        Peer talker = _server.Connect(Strangers).Join("Talker");
        (Peer loud, Peer quiet) = (_server.ConnectToChat(IPAddress.Parse(Strangers)), _server.ConnectToChat());
        Say(quiet, _ann, null);
        Stopwatch clock = Stopwatch.StartNew();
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

        // He gets through once a second.
        Assert.InRange(heard.Count, 2, 3 + clock.Elapsed.TotalSeconds);
    }

    [Fact]
    public void ACrowdAtOneAddressSaysFiveLinesASecondToEverybodyAndTheRestAsItLikes()
    {
        Peer[] talkers = [.. Enumerable.Range(0, 20).Select(i => _server.Connect(Strangers).Join($"Talker{i}"))];
        Peer[] chats = [.. talkers.Select(_ => _server.ConnectToChat(IPAddress.Parse(Strangers)))];
        Peer quiet = _server.ConnectToChat();
        Say(quiet, _ann, null);
        quiet.Receive();
        Peer bob = _server.Join("Bob");
        Peer bobsChat = _server.ConnectToChat();
        Peer whisperer = _server.Connect(Strangers).Join("Whisperer");
        Peer whisperersChat = _server.ConnectToChat(IPAddress.Parse(Strangers));
        Stopwatch clock = Stopwatch.StartNew();
        Array.ForEach([.. talkers.Zip(chats)], each => Say(each.Second, each.First, "listen"));
        Say(bobsChat, bob, "hello");
        whisperersChat.Send(JsonSerializer.Serialize(new
        {
            uid = $"{whisperer.Uid}",
            type = "1",
            fuid = $"{_ann.Uid}",
            account_id = whisperer.Sid,
            msg = "psst",
        }));
        string[] heard = [.. Enumerable.Range(0, talkers.Length + 2).Select(_ => quiet.Receive().Text)];
        Assert.True(clock.Elapsed > TimeSpan.FromSeconds(0.19 * (talkers.Length - 1)), $"All was said in {clock.Elapsed}.");
        Assert.All(["hello", "psst"], word => Assert.Contains(heard[..^1], text => text.Contains(word)));
    }

    [Fact]
    public void WhoAsksAndDoesNotReadLosesHisLine()
    {
        using Peer greedy = new(_server.Running.FunctionPort, from: IPAddress.Parse(Strangers), isCramped: true);
        greedy.Join("Greedy");
        Assert.ThrowsAny<IOException>(() =>
        {
            // Usually he loses it within seconds, but a busy machine gets some minutes.
            for (int i = 0; i < 15_000; i++)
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

    private static TestServer Open() => new(options => options with { PasswordRounds = 50_000, MostMessages = 30 });

    /// <summary>
    /// A question, one that writes and a login take about as long as at the other back end at the same time. A busy machine can
    /// deceive, so what looks bad is looked at again: whom a crowd holds up it holds up every time.
    /// </summary>
    /// <param name="disturb">Has the crowd come.</param>
    private void AssertNobodyWaits(Action? disturb = null)
    {
        List<string> waits = [];
        disturb?.Invoke();
        while (FindWait() is { } wait)
        {
            waits.Add(wait);
            Assert.True(waits.Count < MostTries, string.Join('\n', waits));
            disturb?.Invoke();
        }
    }

    /// <summary>Says who waits longer than where nobody disturbs.</summary>
    private string? FindWait()
    {
        foreach ((string name, Action<TestServer, Peer> wish) in (ReadOnlySpan<(string, Action<TestServer, Peer>)>)
        [
            ("A question", (_, ann) => ann.Ask("GetFriendList")),
            ("Writing", (_, ann) => ann.Ask("SetUserName", "name=Ann&iconid=3")),
            ("A login", (server, _) => Assert.Equal(0, server.Connect("127.0.0.3").LogIn("Cy").Number("err"))),
        ])
        {
            (long Wait, long Calm)[] tries = [.. Enumerable.Range(0, 5).Select(
                _ => (Measure(() => wish(_server, _ann)), Measure(() => wish(_calmServer, _calmAnn))))];
            (long wait, long calm) = (Middle(tries.Select(each => each.Wait)), Middle(tries.Select(each => each.Calm)));
            if (wait > 500 + (5 * calm))
            {
                return $"{name} took {wait} ms, and {calm} ms at the other back end.";
            }
        }

        return null;

        static long Middle(IEnumerable<long> values) => values.Order().ElementAt(2);
    }

    private static long Measure(Action wish)
    {
        Stopwatch clock = Stopwatch.StartNew();
        wish();
        return clock.ElapsedMilliseconds;
    }
}
