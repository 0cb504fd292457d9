using System.Numerics;
using Sideline;

namespace Ko;

/// <summary>Keeps its object as far from another as it was at first.</summary>
public sealed class Camera_Move : Component
{
    public Transform Player = null!;

    private Vector3 Opset;

    /// <inheritdoc/>
    protected override void OnStart() => Opset = Transform.Position - Player.Position;

    /// <inheritdoc/>
    protected override void OnFrame() => Transform.Position = Player.Position + Opset;
}
