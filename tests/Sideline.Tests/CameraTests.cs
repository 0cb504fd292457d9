using System.Numerics;

namespace Sideline.Tests;

public sealed class CameraTests
{
    [Fact]
    public void What_lies_to_the_right_is_seen_on_the_right()
    {
        using Engine engine = new() { ScreenSize = new Vector2(800, 600) };
        Camera camera = new SceneObject("Eye").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 2, -5);

        Vector3 seen = camera.ToScreen(new Vector3(1, 3, 0));

        Assert.True(seen is { X: > 400, Y: < 300, Z: > 0 });
        Vector3 way = camera.Toward(new Vector2(seen.X, seen.Y));
        Assert.Equal(0, Vector3.Distance(way, Vector3.Normalize(new Vector3(1, 1, 5))), 0.001f);
    }
}
