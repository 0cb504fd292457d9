/*
 * Asks the script once, in OnStart, which frame functions it has, and from then on forwards only
 * those, so an absent one costs a frame just a flag test.
 */
using Sideline;

/// <summary>Gives a script its frames, which it does not get by being bound alone.</summary>
public sealed class LuaTargetUpdateEvent : Component
{
    public LuaTarget? luaTarget;

    /// <summary>
    /// Answers from the start: a function added later, or another luaTarget, does not change them.
    /// </summary>
    private bool hasUpdate;
    private bool hasLateUpdate;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        // Must be assigned before the start, since without it neither flag could be determined.
        LuaTarget target = luaTarget ?? throw new InvalidOperationException($"{Object.Path} names no luaTarget.");
        hasUpdate = target.HasMethod(nameof(LuaStep.OnFrame));
        hasLateUpdate = target.HasMethod(nameof(LuaStep.OnLateFrame));
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (hasUpdate)
        {
            luaTarget.OrNull()?.InvokeLuaAction(nameof(LuaStep.OnFrame));
        }
    }

    /// <inheritdoc/>
    protected override void OnLateFrame()
    {
        if (hasLateUpdate)
        {
            luaTarget.OrNull()?.InvokeLuaAction(nameof(LuaStep.OnLateFrame));
        }
    }
}
