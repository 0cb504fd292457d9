using Sideline;

namespace Zanra;

/// <summary>A player's name above his head.</summary>
public partial class UINametagPlay : Component
{
    /// <summary>Shines while a mentor is at work.</summary>
    public SceneObject? mentor;

    public void ResetNameTag()
    {
    }
}
