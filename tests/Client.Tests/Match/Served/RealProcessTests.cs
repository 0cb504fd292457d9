using System.Diagnostics;
using Zanra;

/// <summary>The program itself, several times, on loopback and by the wall clock.</summary>
public sealed class RealProcessTests : IDisposable
{
    private const int MatchSeconds = 30;
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(5);

    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly List<Process> _started = [];

    public void Dispose()
    {
        foreach (Process process in _started)
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }

        Directory.Delete(_folder, recursive: true);
    }

    [LongTheory]
    [InlineData("TCP", GameMode.MULTI_1ON1, 2, 0)]
    [InlineData("ENET", GameMode.MULTI_3ON3_AI0, 6, 1)]
    public async Task AllReachTheResultThoughOneIsKilledAndOneCutOff(
        string protocol, GameMode mode, int humans, int observers)
    {
        RoomFile room = Arena.RoomOf(mode, humans, MatchSeconds, observers) with { Protocol = protocol };
        string path = Save("room", room);
        Process server = Start("--serve", path);
        int port = int.Parse((await LineOf(server, $"ready {protocol} 127.0.0.1 ")).Split(' ')[^1]);
        using UdpRelay? line = protocol == "ENET" ? new UdpRelay(port) : null;
        Process[] clients = [.. room.Seats.Select(seat => Join(seat.Uid))];

        await LineOf(server, "The match begins");
        await Task.Delay(TimeSpan.FromSeconds(4));
        clients[0].Kill();
        clients[0] = Join(1);
        line?.PullFor(10);

        await server.WaitForExitAsync().WaitAsync(s_patience);
        Assert.Equal(0, server.ExitCode);
        ResultFile result = Assert.IsType<ResultFile>(ResultFile.Read(File.ReadAllText(RoomFile.ResultPath(path))));

        // Nobody touches a key here, so a draw is not played on for long: all have left it then.
        Assert.Single(result.Players.Select(player => player.Left).Distinct());
        foreach ((Process client, RoomFile.Seat seat) in clients.Zip(room.Seats))
        {
            int team = room.Players[(seat.Watches != 0 ? seat.Watches : seat.Uid) - 1].Team;
            Assert.Equal(
                $"The match ends {result.Scores[team]} : {result.Scores[1 - team]}.",
                await LineOf(client, "The match ends"));
        }

        Process Join(int uid) => Start(
            "--join", Save($"{uid}", room.TicketFor(uid, uid == 2 ? line?.Port ?? port : port)), "--headless", "600");
    }

    /// <summary>It takes a second, and until a ball that is on its way has arrived.</summary>
    [LongTheory]
    [InlineData("TCP", 8)]
    [InlineData("ENET", 8)]
    [InlineData("ENET", 12)]
    public async Task WhoseProcessWasStoppedSoonPlaysOn(string protocol, int seconds)
    {
        RoomFile room = Arena.RoomOf(GameMode.MULTI_1ON1, 2, 60) with { Protocol = protocol };
        Process server = Start("--serve", Save("room", room));
        int port = int.Parse((await LineOf(server, $"ready {protocol} 127.0.0.1 ")).Split(' ')[^1]);
        Process[] clients = [.. room.Seats.Select(
            seat => Start("--join", Save($"{seat.Uid}", room.TicketFor(seat.Uid, port)), "--headless", "600"))];
        await LineOf(server, "The match begins");
        await Task.Delay(TimeSpan.FromSeconds(10));
        Signal("STOP");
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        Signal("CONT");
        await LineOf(server, "Account 1 plays on").WaitAsync(TimeSpan.FromSeconds(8));

        void Signal(string name) => Process.Start("kill", $"-{name} {clients[0].Id}").WaitForExit();
    }

    private static async Task<string> LineOf(Process process, string beginning)
    {
        List<string> said = [];
        while (await process.StandardOutput.ReadLineAsync().WaitAsync(s_patience) is { } line)
        {
            said.Add(line);
            if (line.StartsWith(beginning, StringComparison.Ordinal))
            {
                return line;
            }
        }

        throw new InvalidOperationException($"It ended without \"{beginning}\":\n{string.Join('\n', said)}");
    }

    private string Save(string name, RoomFile room)
    {
        string path = Path.Combine(_folder, $"{name}.json");
        File.WriteAllText(path, room.Write());
        return path;
    }

    private Process Start(params string[] arguments)
    {
        ProcessStartInfo start = new("dotnet", [typeof(GameProcess).Assembly.Location, "--verbose", .. arguments])
        {
            RedirectStandardOutput = true,
        };
        _started.Add(Assert.IsType<Process>(Process.Start(start)));
        return _started[^1];
    }
}
