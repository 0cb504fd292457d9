using System.Numerics;

namespace Sideline.Tests;

public sealed class PhysicsTests : IDisposable
{
    private const float Radius = 0.12f;

    private readonly Engine _engine = new();

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(0.5)]
    public void A_thrown_ball_bounces_lower_and_lower_until_it_lies_on_the_floor(double frame)
    {
        AddFloor();
        RigidBody ball = AddBall(new Vector3(0, 3, 0));
        ball.Push(new Vector3(2, 6, 0));

        float highest = 0;
        for (double time = 0; time < 20; time += frame)
        {
            _engine.Step(frame);
            Assert.True(ball.Transform.Position.Y > Radius - 0.002f, $"It sank to {ball.Transform.Position.Y}.");
            highest = MathF.Max(highest, ball.Transform.Position.Y);
        }

        Assert.InRange(highest, 3, 4.85f);
        Assert.Equal(Vector3.Zero, ball.Velocity);
        Assert.Equal(Radius, ball.Transform.Position.Y, 0.001f);
    }

    [Fact]
    public void A_ball_that_lies_still_moves_again_when_it_is_put_elsewhere()
    {
        AddFloor();
        RigidBody ball = AddBall(new Vector3(0, Radius, 0));
        _engine.Step();
        _engine.Step();

        ball.Transform.Position = Vector3.Zero;
        _engine.Step();
        Assert.Equal(Radius, ball.Transform.Position.Y, 0.002f);
    }

    [Fact]
    public void Balls_thrown_at_a_ring_before_a_wall_never_gain_energy_and_all_come_down()
    {
        AddFloor();
        new SceneObject("Wall") { Transform = { Position = new Vector3(0, 3.4f, 0.4f) } }.Add<BoxCollider>(
            wall => wall.Size = new Vector3(1.8f, 1, 0.05f));
        new SceneObject("Ring") { Transform = { Position = new Vector3(0, 3, 0) } }.Add<RingCollider>(
            ring => ring.Radius = 0.24f);
        Chance chance = new(5);
        for (int i = 0; i < 200; i++)
        {
            Vector3 from = new(chance.Range(-3f, 3f), chance.Range(1f, 3f), chance.Range(-6f, -0.5f));
            Vector3 aim = new(chance.Range(-0.4f, 0.4f), 3, chance.Range(-0.4f, 0.3f));
            float airtime = chance.Range(0.7f, 1.3f);
            RigidBody ball = AddBall(from);
            ball.Push(((aim - from) / airtime) + new Vector3(0, 5 * airtime, 0));
            float energy = EnergyOf(ball);
            for (int frame = 0; frame < 900 && ball.Velocity != Vector3.Zero; frame++)
            {
                _engine.Step();
                Assert.True(EnergyOf(ball) < energy + 0.2f, $"Throw {i} gained energy.");
                energy = EnergyOf(ball);
            }

            Assert.Equal(Radius, ball.Transform.Position.Y, 0.01f);
            ball.Object.DestroyNow();
        }
    }

    [Fact]
    public void A_ray_enters_shapes_from_outside_only_and_skips_other_layers()
    {
        BoxCollider near = new SceneObject("Near") { Layer = Layer.Named("Glass") }.Add<BoxCollider>();
        RingCollider ring =
            new SceneObject("Ring") { Transform = { Position = new Vector3(0, 0, 5) } }.Add<RingCollider>();

        Assert.True(_engine.Physics.Ray(new Vector3(0, 0, -3), Vector3.UnitZ, 20, LayerMask.All, out RayHit hit));
        Assert.Equal((near, 2.5f, -Vector3.UnitZ), (hit.Collider, hit.Distance, hit.Normal));
        Assert.False(near.Ray(Vector3.Zero, Vector3.UnitZ, 20, out _));
        Assert.True(_engine.Physics.Ray(new Vector3(0, 0, -3), Vector3.UnitZ, 20, Layer.Parse("Default"), out hit));
        Assert.Equal(ring, hit.Collider);
        Assert.Equal(4.49f, hit.Point.Z, 0.001f);
    }

    [Fact]
    public void A_trigger_notices_a_ball_that_flies_through_it_within_one_frame()
    {
        Witness witness = new SceneObject("Sheet").Add<Witness>();
        witness.Object.Add<BoxCollider>(sheet => (sheet.IsTrigger, sheet.Size) = (true, new Vector3(2, 2, 0.01f)));
        RigidBody ball = AddBall(new Vector3(0, 0, -3));
        ball.IsKinematic = true;
        _engine.Step();

        ball.Transform.Position = new Vector3(0, 0, 3);
        _engine.Step();
        _engine.Step();

        Assert.Equal(["in", "out"], witness.Seen);
    }

    private static float EnergyOf(RigidBody ball)
        => (ball.Velocity.LengthSquared() / 2) + (10 * ball.Transform.Position.Y);

    private static void AddFloor() => new SceneObject("Floor") { Transform = { Position = new Vector3(0, -0.5f, 0) } }
        .Add<BoxCollider>(floor => floor.Size = new Vector3(100, 1, 100));

    private static RigidBody AddBall(Vector3 position)
    {
        SceneObject ball = new("Ball") { Transform = { Position = position } };
        ball.Add<SphereCollider>(shape => shape.Radius = Radius);
        return ball.Add<RigidBody>();
    }

    private sealed class Witness : Component, ITriggerListener
    {
        public List<string> Seen { get; } = [];

        void ITriggerListener.OnTriggerEntered(Collider other) => Seen.Add("in");

        void ITriggerListener.OnTriggerLeft(Collider other) => Seen.Add("out");
    }
}
