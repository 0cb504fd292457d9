using Sideline;

/// <summary>Tells a script when the application gains or loses the focus, pauses or goes on.</summary>
public sealed class LuaTargetApplicationFocusEvent : Component
{
    public LuaTarget? luaTarget;

    /// <inheritdoc/>
    protected override void OnFocus(bool focused)
        => luaTarget.OrNull()?.InvokeLuaMethod(nameof(LuaStep.OnFocus), focused);

    /// <inheritdoc/>
    protected override void OnPause(bool paused)
        => luaTarget.OrNull()?.InvokeLuaMethod(nameof(LuaStep.OnPause), paused);
}
