using Sideline;

/// <summary>The title scene's own message box.</summary>
[StandIn("the title's message box")]
public sealed class GameTitlePopWin : Component
{
    public void ShowOkCancel(string message, SceneObject? receiver, string ok, string cancel) => Log.Warning(message);
}
