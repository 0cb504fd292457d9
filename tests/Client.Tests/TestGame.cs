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

    public void Dispose() => Engine.Dispose();
}
