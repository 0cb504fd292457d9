using Sideline;

namespace Zanra;

/// <summary>Effects that are shown and hidden by name.</summary>
[StandIn("Every request for an effect is taken, and nothing is shown.")]
public abstract partial class EffectSystem : Component
{
    public virtual SceneObject? Play(string name) => null;

    public virtual SceneObject? PlayForDuration(string name, float duration) => Play(name);

    public virtual bool IsPlaying(string name) => false;

    /// <summary>Hides every effect.</summary>
    public virtual void Stop()
    {
    }

    public void Stop(string name)
    {
    }
}
