using System.Numerics;

namespace Sideline.Platform;

/// <summary>What drawing must know of the camera.</summary>
/// <param name="Eye">Where it is.</param>
/// <param name="PixelAtOneMetre">The size of a pixel one metre away from it.</param>
internal readonly record struct Viewpoint(Vector3 Eye, float PixelAtOneMetre)
{
    public static Viewpoint Of(Camera camera) =>
        new(camera.Transform.Position, 2 * MathF.Tan(camera.Opening / 2) / Screen.Height);

    /// <summary>How much of the world a pixel covers there, in metres.</summary>
    public float PixelAt(Vector3 position) => PixelAtOneMetre * Vector3.Distance(position, Eye);
}
