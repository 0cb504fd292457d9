using System.Diagnostics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Shows how far a long build is: in one line that changes on a terminal, now and then a line in a log.
/// </summary>
internal sealed class ProgressLine
{
    private readonly bool _isTerminal = !Console.IsErrorRedirected;
    private readonly Stopwatch _sinceShown = Stopwatch.StartNew();
    private bool _wasShown;

    /// <summary>Says that a job has ended, unless the build is too short to be worth a word.</summary>
    public void Show(int done, int all, Job job)
    {
        double pause = !_isTerminal ? 5 : _wasShown ? 0.1 : 1;
        if (_sinceShown.Elapsed.TotalSeconds < pause && !(_wasShown && done == all))
        {
            return;
        }

        string text = $"Making flights, moves, courts, sounds and players: {done} of {all} ({job.Name})";
        Console.Error.Write(_isTerminal ? $"\r\e[K{(done < all ? text : "")}" : text + "\n");
        _sinceShown.Restart();
        _wasShown = true;
    }
}
