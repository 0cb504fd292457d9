using System.Numerics;
using Sideline;

namespace Ko;

/// <summary>A spot on the ground under something that jumps: the higher that is, the larger and fainter.</summary>
public sealed class LightBrightness : Component
{
    private const float Smallest = 0.3f;

    public Transform target = null!;

    /// <summary>The height in metres at which the last picture is reached.</summary>
    public float Distance = 1.3f;

    /// <summary>By how many metres of height it grows once more.</summary>
    public float DistanceScale = 8;

    /// <summary>How it looks, from the ground upward.</summary>
    public List<Picture> Texture = [];

    private Vector3 initPos;
    private float DefaultScale;

    /// <inheritdoc/>
    protected override void OnCreated() => (initPos, DefaultScale) = (Transform.Position, Transform.LocalScale.X);

    /// <inheritdoc/>
    protected override void OnLateFrame()
    {
        float height = Vector3.Distance(target.Position, Transform.Position);
        Transform.Position = target.Position with { Y = initPos.Y };
        float scale = MathF.Max(DefaultScale + (height / DistanceScale), Smallest);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        Get<Billboard>()?.Picture = Texture[Math.Min((int)(height / Distance * Texture.Count), Texture.Count - 1)];
    }
}
