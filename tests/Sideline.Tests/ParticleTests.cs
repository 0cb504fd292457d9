using System.Numerics;

namespace Sideline.Tests;

public sealed class ParticleTests
{
    [Fact]
    public void A_burst_flies_falls_and_dies_and_a_trail_forgets_old_places()
    {
        using Engine engine = new();
        ParticleSystem sparks = new SceneObject("Sparks")
            .Add<ParticleSystem>(added => (added.Burst, added.Life) = (8, 0.5f));
        Trail trail = new SceneObject("Ball").Add<Trail>(added => added.Seconds = 0.1f);
        sparks.Play();
        Assert.Equal(8, sparks.Count);
        for (int i = 0; i < 60; i++)
        {
            trail.Transform.Position += Vector3.UnitX;
            engine.Step();
        }

        Assert.Equal(0, sparks.Count);
        Assert.InRange(trail.Points.Count, 6, 7);
        Assert.Equal(60, trail.Points[^1].X);
    }

    [Fact]
    public void A_system_plays_with_those_below_it_until_its_last_particle_has_died()
    {
        using Engine engine = new();
        ParticleSystem flash = new SceneObject("Flash").Add<ParticleSystem>(added => added.Burst = 0);
        ParticleSystem tail = new SceneObject("Tail", flash.Object).Add<ParticleSystem>(
            added => (added.Burst, added.Loops, added.RatePerMetre, added.Life) = (0, true, 4, 0.25f));
        flash.Play();
        flash.Transform.Position += Vector3.UnitX;
        engine.Step(0.1);
        flash.Stop();
        engine.Step(0.1);
        Assert.Equal((4, true), (tail.Count, tail.IsPlaying));
        engine.Step(0.1);
        engine.Step(0.1);
        Assert.False(tail.IsPlaying);
    }
}
