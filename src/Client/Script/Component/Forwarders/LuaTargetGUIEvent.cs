using Sideline;

/// <summary>Tells a script each time the interface is about to be drawn, which is once after every frame.</summary>
public sealed class LuaTargetGUIEvent : Component
{
    public LuaTarget? luaTarget;

    /// <inheritdoc/>
    protected override void OnLateFrame() => luaTarget.OrNull()?.InvokeLuaAction(nameof(LuaStep.OnDraw));
}
