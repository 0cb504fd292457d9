using System.Numerics;
using Sideline;

/// <summary>Keeps its object flat on the floor below its parent.</summary>
public partial class Shadow : Component
{
    /// <summary>The height of the floor, in metres.</summary>
    public float yPos = 0.01f;

    protected override void OnLateFrame()
    {
        Transform.Rotation = Angles.ToRotation(new Vector3(90, 0, 0));
        Transform.LocalPosition = Vector3.Zero;
        Transform.Position = Transform.Position with { Y = yPos };
    }
}
