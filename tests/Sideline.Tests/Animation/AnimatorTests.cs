using System.Numerics;
using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class AnimatorTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly Engine _engine = new();
    private readonly Repertoire _repertoire = new("MD");

    [Fact]
    public void A_fade_leads_from_one_state_to_the_next()
    {
        Animator player = _repertoire.Enter();
        _engine.Step(Frame);
        player.CrossFadeInFixedTime("jumpshot", 0.1f, 0, 0.3f);

        Assert.True(player.CurrentState().IsName("Move"));
        Assert.Equal(
            ("jumpshot", 1.5f, false), (player.NextState().Name, player.NextState().Length, player.NextState().Loops));
        Play(0.12);
        Assert.False(player.IsInTransition());
        Assert.True(player.CurrentState().IsName("jumpshot"));
        Assert.Equal(0.42f, player.CurrentState().Time, 0.02f);

        player.Speed = 0.5f;
        Play(0.2);
        Assert.Equal(0.52f, player.CurrentState().Time, 0.02f);
        Assert.Equal(3, player.CurrentState().Length, 0.001f);
    }

    [Fact]
    public void Who_begins_to_play_is_drawn_in_the_same_frame()
    {
        Animator player = _repertoire.Enter();
        player.Play("keep");
        Assert.NotNull(player.PoseForDrawing());
    }

    [Fact]
    public void Clips_tell_their_object_what_happens_once_and_in_order()
    {
        Animator player = _repertoire.Enter();
        Listener listener = player.Object.Add<Listener>();
        _engine.Step(Frame);
        player.CrossFade("jumpshot", 0.1f);
        Play(1.6);

        Assert.Equal(["cancel", "jump", "ball_out", CharAnimEvents.NO_MARK_EFFECT, "land"], listener.Heard);
    }

    [Theory]
    [InlineData("stand", "")]
    [InlineData("run", "footstep footstep")]
    [InlineData("receive_overhead", "Jump land")]
    [InlineData("driveinfakeback_right", "squeak squeak")]
    public void Shoes_are_heard_when_they_come_down(string move, string sounds)
    {
        IEnumerable<ClipEvent> heard =
            _repertoire.Controller.FindClip(move)!.Events.Where(passed => passed.Message == "OnAnimSound");
        Assert.Equal(sounds, string.Join(' ', heard.OrderBy(passed => passed.Time).Select(passed => passed.Argument)));
    }

    [Fact]
    public void A_hand_is_where_the_clip_has_it_even_while_nothing_is_drawn()
    {
        Animator player = _repertoire.Enter();
        SceneObject ball = new("Ball_Point", player.Object);
        player.Play("keep");
        _engine.Step(Frame);
        player.Transform.Position = new Vector3(3, 0, 2);
        player.Transform.LocalAngles = new Vector3(0, 90, 0);

        Vector3 held = player.Transform.ToLocal(ball.Transform.Position);
        Assert.InRange(held.Z, 0.2f, 0.5f);
        Assert.InRange(held.Y, 0.8f, 1.2f);
        Assert.Equal(1, player.Prop.Control, 0.01f);
    }

    [Theory]
    [InlineData("dribble_relax_rhand")]
    [InlineData("dribble_run_change_right")]
    [InlineData("jumpshot")]
    public void The_ball_is_drawn_where_the_game_finds_it(string state)
    {
        Animator player = _repertoire.Enter();
        player.Play("Move");
        _engine.Step(Frame);
        player.CrossFadeInFixedTime(state, 0.1f);
        for (int frame = 0; frame < 20; frame++)
        {
            player.Transform.Position += new Vector3(0.02f, 0, 0.05f);
            _engine.Step(Frame);
            Vector3 drawn = player.PoseForDrawing()!.Prop;

            Assert.Equal(0, Vector3.Distance(player.Transform.ToWorld(drawn), player.Prop.Position), 0.0001f);
        }
    }

    [Fact]
    public void A_clip_survives_its_way_through_a_bundle()
    {
        AnimationClip clip = _repertoire.Controller.FindClip("rebound_left")!;
        BundleItem written = new("rebound_left", AnimationClip.AssetKind, clip.Write());
        AnimationClip read = AnimationClip.Read(written);
        Pose before = new(_repertoire.Skeleton.BoneCount);
        Pose after = new(_repertoire.Skeleton.BoneCount);
        clip.Sample(0.64f, before);
        read.Sample(0.64f, after);

        Assert.Equal(before.Prop, after.Prop);
        Assert.Equal(clip.Events, read.Events);
        Assert.Equal(clip.RootAt(0.64f), read.RootAt(0.64f));
        Assert.True(read.RootAt(0.64f).Position.Y > 0.3f);
        Assert.Throws<InvalidDataException>(
            () => AnimationClip.Read(new(written.Path, written.Kind, written.Read(0, 2000))));
    }

    [Fact]
    public void An_empty_hand_swings_around_its_shoulder_from_one_pose_to_the_next()
    {
        Vector3 shoulder = new(0.19f, 1.42f, 0);
        Pose pose = Reach(new Vector3(0.25f, 1.2f, -0.35f), 0);
        pose.BlendToward(Reach(new Vector3(0.15f, 1.35f, 0.4f), 0), 0.5f);
        Assert.InRange(Vector3.Distance(shoulder, pose.Goals[Skeleton.RightArm].Position), 0.35f, 0.45f);

        // With a ball in it, it goes straight.
        Pose holding = Reach(new Vector3(0.25f, 1.2f, -0.35f), 1);
        holding.BlendToward(Reach(new Vector3(0.15f, 1.35f, 0.4f), 1), 0.5f);
        Assert.Equal(0.025f, holding.Goals[Skeleton.RightArm].Position.Z, 1e-4f);

        static Pose Reach(Vector3 hand, float control)
        {
            Pose pose = new(1) { Hips = new Vector3(0, 0.95f, 0), PropControl = control };
            pose.Rotations[0] = Quaternion.Identity;
            Array.Fill(pose.Goals, new LimbGoal(hand, Quaternion.Identity));
            return pose;
        }
    }

    [Theory]
    [InlineData("length 1\nplant L 0 1 0 0\nat 0 hipz 0 1 0 0",
        "x.move(3,6): error: \"hipz\" is not known here. Allowed: root, hips,")]
    [InlineData("use jumpshoot", "x.move(1,5): error: There is no move \"jumpshoot\". Did you mean \"jumpshot\"?")]
    [InlineData("length one", "x.move(1,8): error: \"one\" is no number.")]
    public void A_typing_error_names_its_place_and_what_is_allowed(string text, string mistake)
    {
        SourceFile file = new("x.move", System.Text.Encoding.UTF8.GetBytes(text), "");

        MistakeException found = Assert.Throws<MistakeException>(() => MoveReader.Read(file, _repertoire.Moves));
        Assert.StartsWith(mistake, found.Message);
    }

    public void Dispose() => _engine.Dispose();

    private void Play(double seconds)
    {
        for (int left = (int)Math.Round(seconds / Frame); left > 0; left--)
        {
            _engine.Step(Frame);
        }
    }

    public sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        public void OnAnimEvent(string text) => Heard.Add(text);
    }
}
