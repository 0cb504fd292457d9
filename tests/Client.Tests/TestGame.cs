using System.Diagnostics;
using Sideline;

/// <summary>
/// The client without a window: an engine with an empty data folder, the services that the facade starts, and the
/// game's real content.
/// </summary>
public sealed class TestGame : IDisposable
{
    public TestGame()
    {
        Engine = GameProcess.StartEngine();
        BundleMemory.Folder = Engine.ContentFolder;
        AppFacade.Instance.StartUp();
    }

    public Engine Engine { get; }

    /// <summary>Plays so many seconds of the game.</summary>
    public void Run(double seconds)
    {
        for (double end = Engine.Clock.Real + seconds - 1e-6; Engine.Clock.Real < end;)
        {
            Engine.Step();
        }
    }

    /// <summary>Plays until something holds that takes real time, such as an answer over a socket.</summary>
    public void RunUntil(Func<bool> holds)
    {
        for (Stopwatch waited = Stopwatch.StartNew(); !holds(); Thread.Sleep(1))
        {
            Assert.True(waited.Elapsed.TotalMinutes < 2, "It didn't happen within two minutes.");
            Engine.Step();
        }
    }

    public void Dispose() => Engine.Dispose();
}
