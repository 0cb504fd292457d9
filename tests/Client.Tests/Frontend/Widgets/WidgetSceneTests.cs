/*
 * Gives each test a fresh game with the widget scene loaded, and fails the test at its end if the
 * game has noted problems.
 */
using Sideline;

/// <summary>Tests of what stands on the pages of the widgets' scene.</summary>
public abstract class WidgetSceneTests : IDisposable
{
    private readonly GameProcess _game = new();

    protected WidgetSceneTests()
    {
        User = new Player(_game);
        Scene.Load("assets/zanralobby/scene/widgets.scene");
        User.See("BP/WidgetTour");
    }

    protected Player User { get; }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        // The problems are copied before the game is disposed and asserted afterwards, so that a
        // failing assertion still leaves the game released.
        Problem[] problems = [.. _game.Problems];
        _game.Dispose();
        Assert.Empty(problems);
    }

    protected void Open(string page)
    {
        User.Click($"Tabs/{page}");
        Play(40);
    }

    protected void Play(int frames)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            _game.Engine.Step();
        }
    }

    protected T At<T>(string path)
        where T : class
        => Assert.IsAssignableFrom<T>(User.See(path).Get<T>());
}
