using System.Diagnostics;

namespace BackEnd;

/// <summary>
/// The game as the server of one room. It ends when its input closes, so not even a back end that is killed leaves it
/// behind.
/// </summary>
internal sealed class MatchProcess : IDisposable
{
    private readonly Process _process = new();

    /// <summary>The callbacks come on another thread, the end last.</summary>
    /// <param name="game">The command that starts the game.</param>
    /// <param name="room">The match.</param>
    /// <param name="roomPath">Where the process reads it.</param>
    /// <param name="opened">Told the port once it can be joined.</param>
    /// <param name="slept">Told that its machine has slept.</param>
    /// <param name="ended">Told that the process has ended, in whatever way.</param>
    public MatchProcess(string[] game, RoomFile room, string roomPath, Action<int> opened, Action slept, Action ended)
    {
        _process.StartInfo = new(game[0], [.. game[1..], "--serve", roomPath, "--tied"])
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
            else if (line.Data == RoomFile.SleptLine)
            {
                slept();
            }
            else if (int.TryParse(line.Data.Split(' ')[^1], out int port) && line.Data == room.ReadyLine(port))
            {
                opened(port);
            }
        };
        _process.Start();
        _process.BeginOutputReadLine();
    }

    /// <summary>Has the server let one more in, to watch, and nobody with an earlier key of his.</summary>
    public void Expect(RoomFile.Seat watcher) => Tell(watcher.ToLine());

    /// <summary>Has the server wait no longer for one of its players.</summary>
    public void Dismiss(int uid) => Tell($"{uid}");

    public void Dispose()
    {
        _process.Kill();

        // Without a limit this would also wait for the callbacks, from which it may be called.
        _process.WaitForExit(TimeSpan.FromSeconds(5));
        _process.Dispose();
    }

    private void Tell(string line)
    {
        try
        {
            _process.StandardInput.WriteLine(line);
            _process.StandardInput.Flush();
        }
        catch (IOException)
        {
            // It has just ended, which its callback is about to say.
        }
    }
}
