using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using BackEnd;

namespace Sideline.Bench;

/// <summary>
/// A full lobby on loopback: every 2.5 seconds each client sends a keep-alive and asks for something.
/// </summary>
public static class ServerBench
{
    private const int Threads = 10;
    private const int ClientsPerThread = 100;
    private const int Rounds = 4;

    private static readonly TimeSpan s_period = TimeSpan.FromSeconds(2.5);
    private static readonly string[] s_requests = ["GetPlayers", "GameMainInfo", "GetFriendList", "GetAIAttributeData"];

    public static async Task Run(string what, double limit)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("bench-server-");
        ConcurrentBag<double> waits = [];
        await using (BackEndServer server = await BackEndServer.Start(
            new ServerOptions(folder.FullName) { PasswordRounds = 1 }))
        {
            using Barrier together = new(Threads);
            await Task.WhenAll(Enumerable.Range(0, Threads).Select(thread => Task.Factory.StartNew(
                () => Play(server.FunctionPort, thread, together, waits), TaskCreationOptions.LongRunning)));
        }

        folder.Delete(recursive: true);
        double[] times = [.. waits.Order()];
        double most = times[times.Length * 99 / 100];
        string verdict = most <= limit ? "ok" : "TOO SLOW";
        Console.WriteLine(
            $"{what}: {times[times.Length / 2]:0.00} ms (99 of 100 under {most:0.00}; limit {limit}): {verdict}");
    }

    private static void Play(int port, int thread, Barrier together, ConcurrentBag<double> waits)
    {
        // The back end takes no more from one address.
        IPAddress from = new([127, 0, 1, (byte)thread]);
        Peer[] peers
            = [.. Enumerable.Range(0, ClientsPerThread).Select(i => new Peer(port, from: from).Join($"p{thread}-{i}"))];
        together.SignalAndWait();
        Stopwatch clock = Stopwatch.StartNew();
        for (int turn = 0; turn < Rounds * ClientsPerThread; turn++)
        {
            // Counted from when it was due, so that a stall is charged to every request that it holds up.
            TimeSpan due = s_period * (turn + ((double)thread / Threads)) / ClientsPerThread;
            Thread.Sleep((int)Math.Max(0, Math.Ceiling((due - clock.Elapsed).TotalMilliseconds)));
            Peer peer = peers[turn % ClientsPerThread];
            peer.Tell("InitConnect");
            peer.Ask(s_requests[(turn + (turn / ClientsPerThread)) % s_requests.Length]);
            peer.Await(PushKey.HeartReply);
            waits.Add((clock.Elapsed - due).TotalMilliseconds);
        }

        together.SignalAndWait();
        Array.ForEach(peers, peer => peer.Dispose());
    }
}
