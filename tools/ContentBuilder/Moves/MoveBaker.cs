/*
 * Samples a move at 60 frames a second on one skeleton and hands poses, root path, sounds and foot
 * contacts to AnimationClip, along with a report of the worst errors. The constructor makes the
 * root path first, fits its jump scale if the move asks for it, and then builds the solvers that
 * share this root. In each frame the body is solved before the ball, into the same pose. The last
 * two poses are kept to measure sliding toes and jolts.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Turns a written move into a clip for one body.</summary>
internal sealed class MoveBaker
{
    private const float FrameRate = 60;

    private readonly HumanSkeleton _skeleton;
    private readonly Move _move;
    private readonly RootPath _root;
    private readonly BodySolver _body;
    private readonly BallSolver _ball;

    private MoveBaker(HumanSkeleton skeleton, Move move)
    {
        _skeleton = skeleton;
        _move = move;
        _root = new RootPath(skeleton, move);
        if (move.Fit is { } fit)
        {
            // FindJumpScale leaves the scale at 0 after measuring, so its result has to be
            // assigned here before anything is baked.
            _root.JumpScale = FindJumpScale(fit);
        }

        _body = new BodySolver(skeleton, move, _root);
        _ball = new BallSolver(skeleton, move, _root, _body);
    }

    public static (AnimationClip Clip, BakeReport Report) Bake(HumanSkeleton skeleton, Move move, string clipName)
    {
        AnimationClip clip = new MoveBaker(skeleton, move).Bake(clipName, out BakeReport report);
        return (clip, report);
    }

    private AnimationClip Bake(string clipName, out BakeReport report)
    {
        // The extra frame includes both ends: half a second gives 31 frames, 0 to 30.
        int count = (int)MathF.Round(_move.Length * FrameRate) + 1;
        Pose[] frames = new Pose[count];
        Placement[] path = new Placement[count];
        report = default;
        MovePose? previous = null;
        MovePose? beforePrevious = null;
        for (int i = 0; i < count; i++)
        {
            MovePose pose = Solve(i / FrameRate);
            Placement floor = _root.At(i / FrameRate);
            // A twirl keeps its turn out of the path. The pose is converted against this same
            // placement, so the two must stay in step.
            path[i] = new Placement(
                floor.Position + Vector3.UnitY * _root.RootLiftAt(i / FrameRate), _move.Twirls ? 0 : floor.Yaw);
            frames[i] = pose.ToPose(path[i]);
            report = Inspect(report, pose, previous);
            // A change of speed needs three poses, so the first check is at frame 2.
            if (beforePrevious is not null)
            {
                report = report with { Jolt = FindJolt(report.Jolt, pose, previous!, beforePrevious, i / FrameRate) };
            }

            beforePrevious = previous;
            previous = pose;
        }

        return AnimationClip.Bake(
            clipName, _move.Length, _move.Loops, FrameRate, frames, path, StepSounds.AddTo(_move),
            [.. _move.Plants.SelectMany(ToContacts)]);
    }

    /// <summary>
    /// SelectMany passes the index of each plant list, which is the foot: 0 left, 1 right.
    /// </summary>
    private static IEnumerable<FootContact> ToContacts(List<Plant> plants, int foot) =>
        plants.Select(plant => new FootContact(foot, plant.Start, plant.End));

    private MovePose Solve(float time)
    {
        MovePose pose = _body.Solve(time);
        _ball.Solve(pose, time);
        return pose;
    }

    /// <summary>Bakes the one moment that matters without any jump and sees how much height is missing.</summary>
    private float FindJumpScale(HeightFit fit)
    {
        // An unknown event falls back to time 0 and is rejected below unless the root is lifted
        // there.
        float time = _move.EventTime(fit.EventName) ?? 0;
        float fullLift = _root.RootLiftAt(time);
        if (fullLift <= 0)
        {
            throw new InvalidDataException(
                $"The height is fitted at \"{fit.EventName}\", which is no event during a jump.");
        }

        _root.JumpScale = 0;
        // Needs solvers of its own, because this runs in the constructor before the fields are
        // set.
        BodySolver standing = new(_skeleton, _move, _root);
        MovePose pose = standing.Solve(time);
        new BallSolver(_skeleton, _move, _root, standing).Solve(pose, time);
        // A ball wanted at 3.0 that is at 2.4 without the jump, with a full lift of 0.5, gives a
        // scale of 1.2.
        return (fit.BallHeight - pose.Ball.Y) / fullLift;
    }

    private static Jolt FindJolt(Jolt worst, MovePose pose, MovePose previous, MovePose beforePrevious, float time)
    {
        for (Bone bone = 0; bone < Bone.Count; bone++)
        {
            // The step of this frame minus the step before it. A joint that moves 0.01 m and then
            // 0.03 m along a line changes by 0.02 m, times 60 is 1.2 m/s.
            Vector3 change = pose.Position(bone) - 2 * previous.Position(bone) + beforePrevious.Position(bone);
            float speed = change.Length() * FrameRate;
            if (speed > worst.Speed)
            {
                worst = new Jolt(speed, bone, time);
            }
        }

        return worst;
    }

    /// <summary>
    /// Carries the largest value so far from frame to frame; previous must be the frame directly
    /// before.
    /// </summary>
    private BakeReport Inspect(BakeReport report, MovePose pose, MovePose? previous)
    {
        for (int side = 0; side < 2; side++)
        {
            Limb limb = _skeleton.Limbs[side];
            if (!pose.Feet[side].IsPlanted)
            {
                continue;
            }

            float miss = (pose.Feet[side].Ankle - pose.Position((Bone)limb.End)).Length();
            report = report with { AnkleMiss = MathF.Max(report.AnkleMiss, miss) };
            // Slide counts only between two planted frames, as a foot that lands or lifts off is
            // meant to move. Height is dropped, which leaves the way along the floor in one frame.
            if (previous is not null && previous.Feet[side].IsPlanted)
            {
                Vector3 slide = pose.Position((Bone)limb.Tip) - previous.Position((Bone)limb.Tip);
                slide.Y = 0;
                report = report with { ToeSlide = MathF.Max(report.ToeSlide, slide.Length()) };
            }
        }

        return report with
        {
            WristMiss = MathF.Max(report.WristMiss, pose.WristMiss),
            BallMiss = MathF.Max(report.BallMiss, pose.BallMiss),
        };
    }
}
