using System.Diagnostics;

namespace BackEnd;

/// <summary>
/// The game as the server of one room, with a folder that only this user can read. It ends when its input closes, so
/// not even a back end that is killed leaves it behind.
/// </summary>
internal sealed class MatchProcess : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("match-").FullName;
    private readonly Process _process = new();

    /// <summary>The two callbacks come in this order, on another thread.</summary>
    /// <param name="game">The command that starts the game.</param>
    /// <param name="room">The match.</param>
    /// <param name="opened">Told the port once it can be joined.</param>
    /// <param name="ended">Told that the process has ended, in whatever way.</param>
    public MatchProcess(string[] game, RoomFile room, Action<int> opened, Action ended)
    {
        _process.StartInfo = new(game[0], [.. game[1..], "--serve", RoomPath, "--tied"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        _process.OutputDataReceived += (_, line) =>
        {
            if (line.Data is null)
            {
                ended();
            }
            else if (int.TryParse(line.Data.Split(' ')[^1], out int port) && line.Data == room.ReadyLine(port))
            {
                opened(port);
            }
        };
        try
        {
            File.WriteAllText(RoomPath, room.Write());
            _process.Start();
            _process.BeginOutputReadLine();
        }
        catch
        {
            Directory.Delete(_folder, recursive: true);
            throw;
        }
    }

    private string RoomPath => Path.Combine(_folder, "room.json");

    /// <summary>How the match has ended; none before it has.</summary>
    public ResultFile? ReadResult()
        => RoomFile.ResultPath(RoomPath) is { } path && File.Exists(path)
            ? ResultFile.Read(File.ReadAllText(path))
            : null;

    /// <summary>Has the server let one more in, to watch.</summary>
    public void Expect(RoomFile.Seat watcher)
    {
        _process.StandardInput.WriteLine(watcher.ToLine());
        _process.StandardInput.Flush();
    }

    public void Dispose()
    {
        _process.Kill();

        // Without a limit this would also wait for the callbacks, from which it may be called.
        _process.WaitForExit(TimeSpan.FromSeconds(5));
        _process.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
