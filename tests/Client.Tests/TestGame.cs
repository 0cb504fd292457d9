using Sideline;

/// <summary>
/// The client without a window: an engine, the services that the facade starts, the game's real content, and an
/// empty folder for what a player would keep.
/// </summary>
public sealed class TestGame : IDisposable
{
    public TestGame()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory("client").FullName;
        Engine = new Engine();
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

    public void Dispose()
    {
        Engine.Dispose();
        Directory.Delete(Folders.Persistent, recursive: true);
    }
}
