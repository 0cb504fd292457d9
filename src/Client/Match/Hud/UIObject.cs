using Sideline;

namespace Zanra;

/// <summary>What floats above a player: his name, his signs.</summary>
public partial class UIObject : Component
{
    /// <summary>Says that his special move is ready.</summary>
    public SceneObject? vimorAlarm;
}
