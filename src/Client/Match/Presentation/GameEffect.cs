using Sideline;

namespace Zanra;

/// <summary>The effects of the match by name.</summary>
[StandIn("The match has no effects to find by name.")]
public partial class GameEffect
{
    public bool Initialize() => true;

    public SceneObject? Get(string name) => null;
}
