using Sideline;

namespace Zanra;

/// <summary>Makes what floats above the players.</summary>
public partial class UIObjectController : Component
{
    public UIObject? Initialize(Character character) => null;
}
