using Sideline;

/// <summary>One named figure of the player whom a spectator follows.</summary>
public sealed partial class UIObserverResult : Component
{
    public Label label = null!;
    public Label value = null!;
}
