using Sideline;

namespace Zanra;

/// <summary>The after-images of a fast move.</summary>
public partial class MotionGhost : Component
{
    public Character? character;
    public Material? curShader;
}
