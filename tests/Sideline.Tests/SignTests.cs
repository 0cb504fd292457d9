using System.Numerics;

namespace Sideline.Tests;

public sealed class SignTests : IDisposable
{
    private readonly Engine _engine = new();

    [Fact]
    public void A_sign_stands_on_its_point_and_is_not_seen_behind_the_camera()
    {
        Camera eye = new SceneObject("Eye").Add<Camera>();
        Sign sign = new SceneObject("Bone").Add<Sign>(made => made.Offset = Vector3.UnitY);
        sign.Transform.Position = new Vector3(0, -1, 5);
        Place tag = new SceneObject("Tag", sign.Object).Add<Place>();
        (tag.At, tag.Y, tag.Width, tag.Height) = (new Anchor(0, 1), new(0, 4), new(0, 60), new(0, 20));

        sign.LayOut();
        Assert.Equal(new Box(-30, -24, 60, 20), tag.Box);
        Assert.Equal(Screen.Size / 2, sign.SeenBy(eye));

        tag.At = new Anchor(0, -1);
        sign.Transform.Position = new Vector3(0, 0, -5);
        sign.LayOut();
        Assert.Equal(new Box(-30, 4, 60, 20), tag.Box);
        Assert.Null(sign.SeenBy(eye));

        sign.Object.Active = false;
        Assert.Empty(_engine.Drawables.Signs);
    }

    public void Dispose() => _engine.Dispose();
}
