using Sideline;

namespace Zanra;

/// <summary>Effects that are shown and hidden by name. There are none yet: every request is taken, nothing is shown.</summary>
public abstract partial class EffectSystem : Component
{
    public virtual SceneObject? Play(string name) => null;

    public SceneObject? PlayForDuration(string name, float duration) => Play(name);

    public bool IsPlaying(string name) => false;

    /// <summary>Hides every effect.</summary>
    public virtual void Stop()
    {
    }

    public virtual void Stop(string name)
    {
    }
}
