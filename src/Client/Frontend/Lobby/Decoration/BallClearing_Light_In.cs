using System.Numerics;
using Sideline;

namespace Ko;

/// <summary>Lets the picture of the billboard beside it rise, as a running light does.</summary>
public sealed class BallClearing_Light_In : Component
{
    /// <summary>Pictures a second.</summary>
    public float Speed;

    public float Val { get; private set; }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        Val += Speed * Time.Delta;
        Get<Billboard>()?.Offset = new Vector2(0, Val);
    }
}
