using Sideline;

namespace Zanra;

/// <summary>The after-images of a fast move.</summary>
[StandIn("Fast moves leave no after-images.")]
public partial class MotionGhost : Component
{
    public Character? character;
    public Material? curShader;
}
