using System.Numerics;

namespace Sideline.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Engine _engine = new();
    private readonly Transform _box = new SceneObject("Box").Transform;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_position_moves_after_its_delay_and_ends_exactly_at_its_goal()
    {
        _box.LocalPosition = new Vector3(2, 0, 0);
        List<string> diary = [];
        Tween.To(_box, 1, new TweenSettings
        {
            Delay = 0.5,
            Started = () => diary.Add("started"),
            Completed = () => diary.Add("completed"),
        }.Add("localPosition", new Vector3(4, 0, 0)));

        Run(0.5);
        Assert.Equal(2, _box.LocalPosition.X);
        Run(0.5);
        Assert.Equal(3, _box.LocalPosition.X, 0.05f);
        Run(0.6);
        Assert.Equal(new Vector3(4, 0, 0), _box.LocalPosition);
        Assert.Equal(["started", "completed"], diary);
    }

    [Fact]
    public void A_from_tween_shows_its_beginning_at_once_and_returns_to_where_the_object_stood()
    {
        _box.LocalPosition = Vector3.UnitY;
        Tween.From(_box, 0.5, new TweenSettings { Delay = 1 }.Add("localPosition", new Vector3(1500, 1, 0)));

        Assert.Equal(1500, _box.LocalPosition.X);
        Run(1.6);
        Assert.Equal(Vector3.UnitY, _box.LocalPosition);
    }

    [Theory]
    [InlineData(LoopType.Restart, 3, 0.5, 5)]
    [InlineData(LoopType.Yoyo, 2, 1, 0)]
    [InlineData(LoopType.Incremental, 3, 1, 30)]
    public void Loops_end_where_their_kind_says(LoopType loop, int loops, double seconds, float end)
    {
        Tween.To(_box, 1, new TweenSettings { Loops = loops, Loop = loop }.Add("localPosition", new Vector3(10, 0, 0)));

        Run(loops - 1 + seconds);

        Assert.Equal(end, _box.LocalPosition.X, 0.2f);
    }

    [Fact]
    public void Three_turns_are_three_turns_and_go_on_from_where_they_were()
    {
        float turned = 0;
        float last = 0;
        Tween ring = Tween.To(_box, 2,
            new TweenSettings { Loops = -1, Loop = LoopType.Incremental }.Add("rotation", new Vector3(0, 0, -1080)));
        for (int i = 0; i < 240; i++)
        {
            _engine.Step();
            float now = _box.LocalAngles.Z;
            turned += MathF.IEEERemainder(now - last, 360);
            last = now;
        }

        Assert.Equal(-2160, turned, 20f);
        Assert.True(ring.IsPlaying);
    }

    [Fact]
    public void Tweens_of_an_id_can_be_played_again_and_again()
    {
        int completed = 0;
        TweenSettings settings =
            new() { Id = "In", StartsPaused = true, EndsWhenComplete = false, Completed = () => completed++ };
        Tween.To(_box, 0.2, settings.Add("localPosition", Vector3.UnitX));

        Run(0.5);
        Assert.Equal(0, _box.LocalPosition.X);
        for (int i = 1; i <= 2; i++)
        {
            Assert.Equal(1, Tween.All.Restart("In"));
            Assert.Equal(0, _box.LocalPosition.X);
            Run(0.3);
            Assert.Equal((1, i), (_box.LocalPosition.X, completed));
        }

        Assert.Equal(1, Tween.All.Kill("In"));
        Assert.Equal(0, Tween.All.Restart("In"));
    }

    [Fact]
    public void A_sequence_plays_its_parts_after_and_beside_each_other_and_again_from_the_start()
    {
        Tween Move(float x) => Tween.To(_box, 1, new TweenSettings().Add("localPosition", new Vector3(x, 0, 0)));
        Tween grow = Tween.To(_box, 1, new TweenSettings().Add("localScale", Vector3.Zero));
        TweenSequence sequence = new TweenSequence(new TweenSettings { EndsWhenComplete = false })
            .Append(Move(1)).AppendPause(1).Append(Move(5)).Insert(2, grow);
        Run(1);
        Assert.Equal(0, _box.LocalPosition.X);

        for (int i = 0; i < 2; i++)
        {
            sequence.Restart();
            Assert.Equal((0, 1), (_box.LocalPosition.X, _box.LocalScale.X));
            Run(2);
            Assert.Equal(1, _box.LocalPosition.X, 0.1f);
            Run(1.1);
            Assert.Equal((5, 0), (_box.LocalPosition.X, _box.LocalScale.X));
        }
    }

    [Fact]
    public void A_path_leads_through_its_points()
    {
        Vector3[] points = [new(0, 4, 0), new(4, 4, 0)];
        float closest = 9;
        Tween.To(_box, 1, new TweenSettings().Add("localPosition", new TweenRoute(points)));
        for (int i = 0; i < 70; i++)
        {
            _engine.Step();
            closest = Math.Min(closest, Vector3.Distance(_box.LocalPosition, points[0]));
        }

        Assert.True(closest < 0.1f);
        Assert.Equal(points[1], _box.LocalPosition);
    }

    [Fact]
    public void Eases_begin_at_0_and_end_at_1_without_a_jump()
    {
        foreach (EaseType ease in Enum.GetValues<EaseType>())
        {
            float last = 0;
            for (int i = 0; i <= 1000; i++)
            {
                float now = Easing.At(ease, i / 1000f);
                Assert.True(MathF.Abs(now - last) < 0.05f, $"{ease} jumps at {i / 1000f}");
                last = now;
            }

            Assert.Equal(1, last);
        }
    }

    [Fact]
    public void A_tween_ends_with_its_target_and_costs_nothing_while_it_runs()
    {
        Tween tween = Tween.To(_box, 1000,
            new TweenSettings().Add("localPosition", Vector3.One)
                .Add("rotation", Quaternion.CreateFromYawPitchRoll(1, 0, 0)));
        Run(0.2);
        Assert.Equal(0, Memory.TakenBy(() => Run(1)));

        _box.Object.Destroy();
        Run(0.1);

        Assert.True(tween.IsKilled);
    }

    private void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--)
        {
            _engine.Step();
        }
    }
}
