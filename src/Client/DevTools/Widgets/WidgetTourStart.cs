using Sideline;

/// <summary>Opens the screen that shows the kit.</summary>
public sealed class WidgetTourStart : Component
{
    /// <inheritdoc/>
    protected override void OnStart()
    {
        // Some lists take their items from scripts, and no title has started those.
        LuaScriptMgr.Current.Start();
        UIContextMgr.Push(new UIContext(0, "Assets/Game/Widgets/WidgetTour.prefab", ["ZanraGame_Main/BP"]));
    }
}
