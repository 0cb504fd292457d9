using System.Numerics;
using Sideline;

public sealed class EffectScriptTests : IDisposable
{
    private readonly GameProcess _game = new();

    public void Dispose()
    {
        Problem[] problems = [.. _game.Problems];
        _game.Dispose();
        Assert.Empty(problems);
    }

    [Theory]
    [InlineData(-1, 0, true)]
    [InlineData(0, 2, true)]
    [InlineData(1, 30.5, false)]
    public void A_mover_rests_or_runs_for_ever_or_ends(float time, float way, bool isActive)
    {
        SceneObject thing = new("Thing");
        thing.Add<FxPositionOverLifetime>(mover => (mover.time, mover.value) = (time, Vector3.UnitX));
        _game.Play(2);

        Assert.Equal(way, thing.Transform.Position.X, (way * 0.04) + 0.001);
        Assert.Equal(isActive, thing.Active);
    }

    [Fact]
    public void Only_the_second_wait_of_a_timer_counts()
    {
        SceneObject target = new("Target") { Active = false };
        TimedActivator timer = new SceneObject("Timer").Add<TimedActivator>(each => each.target = target);
        _game.Play(0.6);
        timer.Enabled = false;
        timer.Enabled = true;
        _game.Play(0.6);
        Assert.False(target.Active);
        _game.Play(0.6);
        Assert.True(target.Active);
    }

    [Theory]
    [InlineData(1920, -480, -640)]
    [InlineData(2340, -585, -780)]
    public void A_panel_is_fitted_to_the_screen(float width, float x, float added)
    {
        _game.Engine.ScreenSize = new Vector2(width, 1080);
        Place place = new SceneObject("Panel").Add<Place>();
        place.Object.Add<OffsetUI>(fit => (fit._original, fit._rect, fit._enable) = (new(1280, 720), place, true))
            .refersh();

        Assert.Equal(new Vector3(x, -270, 0), place.Transform.LocalPosition);
        Assert.Equal((added, -360), (place.Width?.Units, place.Height?.Units));
    }

    [Fact]
    public void A_deadline_counts_seconds_or_minutes_and_calls_each_time()
    {
        int calls = 0;
        UIDateEvent[] events = [new(1.5f, () => calls++), new(90L, () => calls++), new(0L, () => calls += 10)];
        Array.ForEach([.. events, .. events], each => each.TimerUpdate());

        Assert.Equal([90, 90, 0], events.Select(each => each.end_time - each.init_time));
        Assert.Equal(20, calls);
    }

    [Theory]
    [InlineData(44, "Prey", 1)]
    [InlineData(45.2, "Prey", 0)]
    [InlineData(10, "Friend", 0)]
    public void A_missile_finds_what_is_tagged_within_half_its_cone(float degrees, string tag, int found)
    {
        SceneObject prey = new("Prey") { Tag = tag };
        prey.Transform.Position = Vector3.Transform(Vector3.UnitZ * 8, Angles.ToRotation(new(0, degrees, 0)));
        prey.Add<SphereCollider>();
        SceneObject body = new("Missile");
        body.Add<SphereCollider>();
        body.Add<RigidBody>(flight => flight.HasWeight = false);
        SmartMissile3D missile = body.Add<SmartMissile3D>(each => (each.TargetTag, each.m_searchAngle) = ("Prey", 91));
        bool isFound = false;
        missile.m_onNewTargetFound.Add(() => isFound = true);
        _game.Play(0.2);

        Assert.Equal((found == 1, Vector3.Zero), (isFound, body.Transform.Position));
        _game.Play(5);
        Assert.True(body.IsDestroyed);
    }

    [Fact]
    public void A_missile_far_from_the_origin_homes_in_no_faster_and_loses_what_flees()
    {
        SceneObject prey = new("Prey");
        prey.Transform.Position = new Vector3(106, 3, 50);
        prey.Add<FlatCollider>();
        SceneObject body = new("Missile");
        (body.Transform.Position, body.Transform.LocalAngles) = (new Vector3(100, 0, 0), new Vector3(0, 90, 0));
        FlatBody flight = body.Add<FlatBody>(each => each.Velocity = new Vector2(4, 0));
        int losses = 0;
        body.Add<SmartMissile2D>().m_onTargetLost.Add(() => losses++);
        _game.Play(1);
        Assert.Equal(0.5, flight.Velocity.Y / flight.Velocity.X, 0.05);
        Assert.InRange(flight.Velocity.Length(), 3.9f, 4.001f);

        int before = losses;
        prey.Transform.Position += new Vector3(40, 20, 0);
        _game.Play(0.2);
        Assert.Equal(before + 1, losses);
    }
}
