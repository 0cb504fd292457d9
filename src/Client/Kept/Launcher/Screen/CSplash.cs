using Sideline;

namespace R52.Engine;

/// <summary>Ends a splash screen: once, at its start, it hides some objects and shows others.</summary>
public sealed class CSplash : Component
{
    public SceneObject[] activeWhenDone = [];
    public SceneObject[] deactiveWhenDone = [];

    private bool gameLaunched;

    public void LaunchGame()
    {
        if (!gameLaunched)
        {
            gameLaunched = true;
            Array.ForEach(deactiveWhenDone, shown => shown.Active = false);
            Array.ForEach(activeWhenDone, hidden => hidden.Active = true);
        }
    }

    /// <inheritdoc/>
    protected override void OnStart() => LaunchGame();
}
