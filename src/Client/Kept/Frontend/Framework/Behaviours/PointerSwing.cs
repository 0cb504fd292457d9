using System.Numerics;
using Sideline;

/// <summary>Swings a pointer to and fro about the place where it was switched on.</summary>
public sealed class PointerSwing : Component
{
    /// <summary>Radians of the swing in a second.</summary>
    public float speed = 10;

    public float distance = 10;

    /// <summary>Whether it swings up and down; else sideways.</summary>
    public bool bSwingType = true;

    private Vector3 startPosition;

    public void SetSwingType(bool isUpright) => bSwingType = isUpright;

    protected override void OnEnabled() => startPosition = Transform.Position;

    protected override void OnFrame() => Transform.Position = startPosition
        + ((bSwingType ? Vector3.UnitY : Vector3.UnitX) * distance * (float)Math.Sin(Time.Now * speed));

    protected override void OnDisabled() => (Transform.Position, Transform.LocalScale) = (Vector3.Zero, Vector3.One);
}
