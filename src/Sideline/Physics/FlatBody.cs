using System.Numerics;

namespace Sideline;

/// <summary>Lets an object glide in the plane of x and y, without weight and through everything.</summary>
[StepOrder(-1000)]
public sealed class FlatBody : Component
{
    /// <summary>Metres a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <inheritdoc/>
    protected internal override void OnFrame() => Transform.Position += new Vector3(Velocity * Time.Delta, 0);
}
