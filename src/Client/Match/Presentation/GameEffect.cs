using Sideline;

namespace Zanra;

/// <summary>The effects of the match by name. None is registered yet.</summary>
public partial class GameEffect
{
    public bool Initialize() => true;

    public SceneObject? Get(string name) => null;
}
