using System.Numerics;

namespace Sideline.Tests;

public sealed class LocomotionTests
{
    private const float MostSlide = 0.03f;

    [Theory]
    [InlineData("MD", "Move", "defenseex_normal")]
    [InlineData("CT", "Move", "move_passreq")]
    [InlineData("GD", "dribble_relax_rhand", "dribble_run_change_right")]
    [InlineData("PW", "dribble_relax_lhand", "Move")]
    public void Planted_feet_stay_through_starts_turns_and_stops(string body, string state, string other)
    {
        using Engine engine = new();
        Animator player = new Repertoire(body).Enter();
        SlideMeter meter = new(player);
        Vector3 velocity = Vector3.Zero;
        player.Play(state);
        engine.Step(1 / 60f);
        int frames = 0;
        foreach (Vector3 wanted in (Vector3[])
            [new(0, 0, 1.4f), new(0, 0, 6.5f), new(4, 0, 3), new(-2, 0, 0), new(0, 0, -2), new(0, 0, 4.6f),
                Vector3.Zero])
        {
            for (int frame = 0; frame < 70; frame++)
            {
                Vector3 missing = wanted - velocity;
                velocity += missing.Length() < 0.2f ? missing : Vector3.Normalize(missing) * 0.2f;
                player.Transform.Position += velocity / 60;
                engine.Step(1 / 60f);
                meter.Measure();
                if (++frames % 100 == 0)
                {
                    player.CrossFadeInFixedTime(player.CurrentState().IsName(state) ? other : state, 0.1f);
                }
            }
        }

        Assert.InRange(meter.Worst, 0, MostSlide);
    }
}
