using System.Numerics;

namespace Sideline;

/// <summary>Keeps an object of the interface over a point of the world, as the main camera sees it.</summary>
[StepOrder(int.MaxValue)]
public sealed class Follower : Component
{
    /// <summary>The point in the world.</summary>
    public Vector3 Target { get; set; }

    /// <inheritdoc/>
    protected internal override void OnLateFrame()
    {
        if (Get<Place>() is not { } place || Canvas.Of(Object) is not { } canvas || Camera.Main is not { } camera)
        {
            return;
        }

        Vector3 seen = camera.ToScreen(Target);
        place.Opacity = seen.Z > 0 ? 1 : 0;
        // Letters stay sharp only on whole pixels.
        Vector2 pixel = new(MathF.Round(seen.X), MathF.Round(seen.Y));
        place.Shift = canvas.ToCanvas(pixel) - new Vector2(place.Box.Centre.X, place.Box.Bottom);
    }
}
