using Sideline;

/// <summary>Opens the screen that shows the kit.</summary>
public sealed class WidgetTourStart : Component
{
    /// <inheritdoc/>
    protected override void OnStart()
        => UIContextMgr.Push(new UIContext(0, "Assets/Game/Widgets/WidgetTour.prefab", ["ZanraGame_Main/BP"]));
}
