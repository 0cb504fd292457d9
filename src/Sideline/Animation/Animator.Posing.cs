using System.Numerics;

namespace Sideline;

/// <content>
/// Two ways from motions to bones. The game reads them from the clips alone, so that a match without a window comes
/// out the same; the eye gets feet that stay where they came down and a head that follows the play.
/// </content>
public sealed partial class Animator : IPoser
{
    private Pose? _pose;
    private Pose? _sparePose;
    private SolvedPose? _solved;
    private BoneObjects? _bones;
    private PropObject? _propObject;
    private DrawnPose? _drawn;
    private bool _isSampled;
    private bool _isPosed;

    /// <summary>
    /// What the head follows in every state, before anything <see cref="Watched"/>. Only drawing asks where it is.
    /// </summary>
    public Transform? LooksAt { get; set; }

    /// <summary>How much of the body turns to what it follows.</summary>
    public GazeWeights LookWeights { get; set; } = GazeWeights.HeadOnly;

    /// <summary>Where the prop is, such as a held ball, in the world; and how firmly it is held, from 0 to 1.</summary>
    public (Vector3 Position, float Control) Prop
    {
        get
        {
            HeldProp held = SampleProp();
            return (Transform.ToWorld(held.Place), held.Control);
        }
    }

    /// <summary>
    /// The pose as it is drawn, relative to the object: planted feet hold their place, the head follows what it
    /// watches. Worked out once a frame; none while nothing plays.
    /// </summary>
    public SolvedPose? PoseForDrawing()
    {
        if (_skeleton is null || _motions.IsEmpty)
        {
            return null;
        }

        // Who has come in during this frame is drawn before his first step.
        if (_bones is null)
        {
            BindBones(_skeleton);
        }

        bool watches = _watched is not null && _controller!.Watches(_state?.Plays ?? _motions.Newest.Name);
        Vector3? watched = LooksAt.OrNull() is { } target ? Transform.ToLocal(target.Position)
            : watches ? WatchedPoint() : null;
        return _drawn!.Follow(SamplePose(), Placement.Of(Transform), watched, Time.Now, LookWeights);
    }

    void IPoser.Pose()
    {
        if (_isPosed || _bones is null || _motions.IsEmpty)
        {
            return;
        }

        _isPosed = true;
        _solved!.Solve(SamplePose());
        _bones.Place(_solved);
    }

    private void BindBones(Skeleton skeleton)
    {
        _pose = new Pose(skeleton.BoneCount);
        _sparePose = new Pose(skeleton.BoneCount);
        _solved = new SolvedPose(skeleton);
        _bones = new BoneObjects(Object, skeleton, this);
        _propObject = skeleton.PropPath.Length > 0 && Find(skeleton.PropPath) is { } prop
            ? new PropObject(this, prop.Transform)
            : null;
        _drawn = new DrawnPose(skeleton);
    }

    private void ForgetPose()
    {
        _isSampled = false;
        _isPosed = false;
        _bones?.Invalidate();
        _propObject?.Transform.Invalidate();
    }

    private Pose SamplePose()
    {
        if (!_isSampled)
        {
            _motions.Sample(_pose!, _sparePose!);
            _isSampled = true;
            if (_skeleton!.Fit != 1)
            {
                _pose!.FitTo(_skeleton);
            }

            if (!RootMotion)
            {
                _pose!.MoveBy(_motions.Root());
            }
        }

        return _pose!;
    }

    /// <summary>
    /// How long a fade to a motion must last so that the hips don't spin, if it begins with another side ahead, and that
    /// an empty hand doesn't whip from the back to the chest. Nobody has seen a body that has no pose yet.
    /// </summary>
    private float SecondsToTurnTo(Motion motion)
    {
        const float FastestTurn = 720 * Turn.Degree;
        const float FastestHand = 5;
        const float LongestReach = 0.2f;
        if (_motions.IsEmpty || !RootMotion || _pose is null)
        {
            return 0;
        }

        Pose now = SamplePose();
        Pose then = _sparePose!;
        motion.Sample(then);
        float turn = MathF.Abs(Turn.Wrap(HipsYaw(then) - HipsYaw(now))) / FastestTurn;
        return now.PropControl > 0 ? turn
            : MathF.Max(turn, MathF.Min(LongestReach, FarthestHand(now, then) / FastestHand));
    }

    private static float FarthestHand(Pose one, Pose other) => MathF.Max(
        Vector3.Distance(one.Goals[Skeleton.LeftArm].Position, other.Goals[Skeleton.LeftArm].Position),
        Vector3.Distance(one.Goals[Skeleton.RightArm].Position, other.Goals[Skeleton.RightArm].Position));

    /// <summary>Which way the hips look over the floor; ahead for who lies on it.</summary>
    private static float HipsYaw(Pose pose)
    {
        const float Upright = 0.5f;
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, pose.Rotations[0]);
        return MathF.Abs(ahead.Y) < Upright ? MathF.Atan2(ahead.X, ahead.Z) : 0;
    }

    private HeldProp SampleProp()
    {
        if (_motions.IsEmpty)
        {
            return default;
        }

        HeldProp held = _motions.SampleProp();
        return RootMotion ? held : held with { Place = _motions.Root().ToWorld(held.Place) };
    }

    /// <summary>Follows the prop without working out any bone: a bouncing prop is asked for in every frame.</summary>
    private sealed class PropObject : IPoser
    {
        private readonly Animator _animator;

        public PropObject(Animator animator, Transform transform)
        {
            _animator = animator;
            Transform = transform;
            transform.Poser = this;
        }

        public Transform Transform { get; }

        public void Pose()
        {
            Transform.TakePose(_animator.SampleProp().Place, Quaternion.Identity);
        }

        public Vector3 DrawnAside => _animator.PoseForDrawing() is { } drawn
            ? _animator.Transform.ToWorld(drawn.Prop) - Transform.Position
            : Vector3.Zero;
    }
}
