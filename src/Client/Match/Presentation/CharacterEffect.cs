using Sideline;

namespace Zanra;

/// <summary>The effects that play on a player. There are none yet: every request is taken and nothing is shown.</summary>
public partial class CharacterEffect : Component
{
    public virtual bool Initialize() => true;

    public virtual SceneObject? Play(string name) => null;

    public virtual void Stop(string name)
    {
    }

    public virtual void StartMark(float delay)
    {
    }

    public virtual void StartWideOpen(float delay)
    {
    }
}
