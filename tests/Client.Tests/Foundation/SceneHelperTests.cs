/*
 * Tests three helpers for scene objects in a running engine: the object pool, the component that
 * reports when an effect is over, and the named debug shapes. Every test gets a new engine,
 * because the test class is created anew for each. Ending an object and running effects may need
 * engine steps, so the tests step by hand and look at the state in between.
 */
using System.Numerics;
using Sideline;

public sealed class SceneHelperTests : IDisposable
{
    private readonly Engine _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_pool_gives_the_same_object_again_and_never_one_that_has_ended()
    {
        Template spark = Template.Of(new SceneObject("Spark"));
        SceneObject root = new("Screen");
        ObjectPool pool = ObjectPool.Instance;
        pool.Init(spark, 2);
        // Asking for fewer than there are changes nothing. The pool keeps its 2, and the need for
        // 1 comes out as 1 - 2 = -1.
        pool.Init(spark, 1);
        Assert.Equal((2, -1), (pool.AllObjectsCount("Spark"), pool.NeedObjectsCount("Spark", 1)));

        // The object lands on its parent's origin although Vector3.One is passed; the 2 arrives as
        // its scale.
        SceneObject first = pool.Spawn(spark, root, Vector3.One, new Vector3(2), Quaternion.Identity)!;
        Assert.Equal(
            (root, Vector3.Zero, 2), (first.Parent, first.Transform.LocalPosition, first.Transform.LocalScale.X));
        pool.Recycle(first);
        // A recycled object is moved far away and stays active, so being active does not tell that
        // an object is in use.
        Assert.Equal((10000, true), (first.Transform.LocalPosition.X, first.ActiveInScene));
        Assert.Same(first, pool.Spawn(spark, root));

        pool.Recycle(first);
        // Ended while it lies in the pool, the object costs one call that returns null. The two
        // calls after that succeed, though just one of the two prepared objects is left.
        first.DestroyNow();
        Assert.Null(pool.Spawn(spark, root));
        Assert.NotNull(pool.Spawn(spark, root));
        Assert.NotNull(pool.Spawn(spark, root));

        SceneObject stranger = new("Stranger");
        // An object that the pool did not make is destroyed instead of kept, which shows after the
        // next step.
        pool.Recycle(stranger);
        _engine.Step();
        Assert.True(stranger.IsDestroyed);
    }

    [Fact]
    public void An_effect_hands_itself_back()
    {
        SceneObject? back = null;
        SceneObject effect = new("Effect");
        effect.Add<ObjectRecyle>(recycle => recycle.SetData(obj => back = obj));
        // After 24 steps the effect must still be out; the call has to come in the 25th or 26th.
        for (int i = 0; i < 24; i++)
        {
            _engine.Step();
        }

        Assert.Null(back);
        _engine.Step();
        _engine.Step();
        Assert.Same(effect, back);
    }

    [Fact]
    public void Debug_shapes_stand_where_they_are_told()
    {
        DebugShape ball = DebugShape.Sphere("ball", 0.12f, Vector3.One);
        // The name decides which shape is meant. A second call with the same name moves and
        // resizes the first one, even when it asks for a capsule.
        Assert.Same(ball, DebugShape.Sphere("ball", 0.5f, Vector3.Zero).Color(Zanra.ColorEx.Red));
        Assert.Same(ball, DebugShape.Capsule("ball", 1, Vector3.Zero, Vector3.UnitX));
        Assert.Equal((1, Vector3.Zero), (ball.Transform.LocalScale.X, ball.Transform.LocalPosition));

        // The end points are the outer tips: the middle is (1 + 4) / 2 = 2.5, and the end spheres
        // sit one radius inside, at 1 + 0.5 and 4 - 0.5. They are sorted because it does not
        // matter which sphere is at which end.
        DebugShape body = DebugShape.CapsuleEndPoints("body", 0.5f, new Vector3(1, 0, 0), new Vector3(4, 0, 0));
        Assert.Equal(new Vector3(2.5f, 0, 0), body.Transform.Position);
        Assert.Equal([1.5f, 3.5f],
            new[] { body.capsuleSphere1!, body.capsuleSphere2! }.Select(end => end.Transform.Position.X).Order(), (a, b)
                => MathF.Abs(a - b) < 1e-4f);
        // One for the ball, however often it was asked for, and three for the body with its two
        // end spheres.
        Assert.Equal(4, _engine.Drawables.Primitives.Count);
    }
}
