/*
 * Works out trunk, head and legs at one time from the move's key tracks, the root's path and two
 * foot paths. Solve fills a new MovePose from the hips outward, and head and legs read what the
 * trunk step stored in it. The hips follow from the time alone, so a foot path can ask for its hip
 * joint through a callback, without a pose, to see how far the heel must rise.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Trunk, head and legs of a move at any time.</summary>
internal sealed class BodySolver
{
    /// <summary>The hips of the average body in its rest pose; keyed hip heights are relative to it.</summary>
    private const float AverageHips = 1.04f;

    /// <summary>
    /// Sideways, height and forward in metres, then turn in degrees. The height of 0.98 against a
    /// rest height of 1.04 puts untracked hips at about 94 % of their rest height.
    /// </summary>
    private static readonly float[] s_standingHips = [0, 0.98f, 0, 0];
    private static readonly float[] s_upright = [0, 0, 0];
    private static readonly float[] s_lookAhead = [0, 1.75f, 6];

    private readonly HumanSkeleton _skeleton;
    private readonly Move _move;
    private readonly RootPath _root;
    private readonly FootPath[] _feet;

    public BodySolver(HumanSkeleton skeleton, Move move, RootPath root)
    {
        _skeleton = skeleton;
        _move = move;
        _root = root;
        _feet = [
            new FootPath(skeleton, move, root, 0, time => HipJoint(time, Bone.LeftThigh)),
            new FootPath(skeleton, move, root, 1, time => HipJoint(time, Bone.RightThigh)),
        ];
    }

    /// <summary>
    /// The result can be the shared fallback array or the stored values of a single key, so callers
    /// must only read it.
    /// </summary>
    public float[] Values(Channel channel, float time, float[] missing) =>
        _move.Tracks.TryGetValue(channel, out KeyTrack? track) ? track.At(time, _move.Period) : missing;

    public MovePose Solve(float time)
    {
        MovePose pose = new(_skeleton);
        SolveTrunk(pose, time);
        SolveHead(pose, time);
        SolveLeg(pose, 0, time);
        SolveLeg(pose, 1, time);
        return pose;
    }

    private (Vector3 Position, Quaternion Rotation) HipsAt(float time)
    {
        Placement place = _root.At(time);
        float[] hips = Values(Channel.Hips, time, s_standingHips);
        float[] lean = Values(Channel.Lean, time, s_upright);
        float[] tilt = Values(Channel.Tilt, time, s_upright);
        Vector3 offset = new Vector3(hips[0], 0, hips[2]) * _skeleton.Scale;
        // Height follows the body's own hips, not its general scale: with hips resting at 0.936, a
        // key of 0.98 gives 0.98 * 0.936 / 1.04 = 0.882.
        offset.Y = hips[1] * _skeleton[Bone.Hips].Y / AverageHips + _root.LiftAt(time);
        // The right-hand factor acts first, so tilt and lean happen in the axes of the turned
        // hips. The hips take 0.35 of a forward lean and 0.4 of a sideways one; spine and chest
        // add the rest up to 1.
        Quaternion rotation = place.Rotation
            * Turn.Degrees(0, hips[3], 0)
            * Turn.Degrees(tilt[0] + lean[0] * 0.35f, 0, -tilt[1] - lean[1] * 0.4f);
        return (place.ToWorld(offset), rotation);
    }

    private Vector3 HipJoint(float time, Bone thigh)
    {
        (Vector3 position, Quaternion rotation) = HipsAt(time);
        // Must start from the same HipsAt as SolveTrunk, or heels would rise for another hip
        // position than the leg is solved from.
        return position + Vector3.Transform(_skeleton.Offset((int)thigh), rotation);
    }

    /// <summary>A lean is shared out over hips, spine and chest, so the back curves instead of breaking.</summary>
    private void SolveTrunk(MovePose pose, float time)
    {
        float[] lean = Values(Channel.Lean, time, s_upright);
        float hipTurn = Values(Channel.Hips, time, s_standingHips)[3];
        (Vector3 position, Quaternion rotation) = HipsAt(time);
        pose.Place(Bone.Hips, position);
        pose.Rotate(Bone.Hips, rotation);

        // The chest turns most of the way back against the hips: shoulders swing opposite to them in a run.
        float untwist = hipTurn * 0.4f;
        // Rotations build on each other: for a hip turn of 10 degrees, spine and chest each take
        // back 4, which leaves the chest turned by 2.
        rotation *= Turn.Degrees(lean[0] * 0.30f, lean[2] * 0.4f - untwist, -lean[1] * 0.3f);
        pose.Rotate(Bone.Spine, rotation);
        rotation *= Turn.Degrees(lean[0] * 0.35f, lean[2] * 0.6f - untwist, -lean[1] * 0.3f);
        pose.Rotate(Bone.Chest, rotation);
        pose.Attach(Bone.Spine);
        pose.Attach(Bone.Chest);
        pose.Attach(Bone.Neck);
    }

    private void SolveHead(MovePose pose, float time)
    {
        float[] look = Values(Channel.Look, time, s_lookAhead);
        Vector3 target = _root.At(time).ToWorld(new Vector3(look[0], look[1], look[2]) * _skeleton.Scale);
        Vector3 eyes = pose.Position(Bone.Neck) + Vector3.UnitY * 0.2f;
        Quaternion chest = pose.Rotation(Bone.Chest);
        // Taken into the chest's frame, so that the limits below are relative to the chest and not
        // to the world.
        Vector3 direction = Vector3.Transform(Vector3.Normalize(target - eyes), Quaternion.Conjugate(chest));

        float yaw = Math.Clamp(MathF.Atan2(direction.X, direction.Z) / Turn.Degree, -75, 75);
        // Positive pitch looks down, so the head goes up to 55 degrees up and 50 down. The inner
        // clamp keeps a rounding error beyond 1 from turning Asin into NaN.
        float pitch = Math.Clamp(-MathF.Asin(Math.Clamp(direction.Y, -1, 1)) / Turn.Degree, -55, 50);
        // Both angles count from the chest: at a pitch of 30 the neck gets 12 and the head 30, not
        // 42.
        pose.Rotate(Bone.Neck, chest * Turn.Degrees(pitch * 0.4f, yaw * 0.4f, 0));
        pose.Rotate(Bone.Head, chest * Turn.Degrees(pitch, yaw, 0));
        pose.Attach(Bone.Head);
    }

    private void SolveLeg(MovePose pose, int side, float time)
    {
        // The other leg bones are found by adding 1 to 3, so Bone must list thigh, shin, foot and
        // toes in this order.
        Bone thigh = side == 0 ? Bone.LeftThigh : Bone.RightThigh;
        (Bone shin, Bone foot, Bone toes) = (thigh + 1, thigh + 2, thigh + 3);
        Footing footing = _feet[side].At(time);
        Vector3 hip = pose.Attach(thigh);
        Quaternion footTurn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, footing.Yaw);

        // Knees point half way between hips and toes, and a little outward.
        Vector3 outward = new(side == 0 ? -0.16f : 0.16f, 0, 1);
        Vector3 kneeDirection = Vector3.Transform(
            outward, Quaternion.Slerp(pose.Rotation(Bone.Hips), footTurn, 0.5f));
        Vector3 restThigh = _skeleton.Offset((int)shin);
        Vector3 restShin = _skeleton.Offset((int)foot);
        (Vector3 knee, Vector3 ankle, Vector3 hinge) = TwoBone.Place(
            hip, footing.Ankle, restThigh.Length(), restShin.Length(), kneeDirection);

        Vector3 restHinge = _skeleton.Limbs[side].Hinge;
        // The bone's direction alone would leave its twist open; matching the hinge axis as well
        // settles it.
        pose.Rotate(thigh, Turn.BetweenPairs(restThigh, restHinge, knee - hip, hinge));
        pose.Rotate(shin, Turn.BetweenPairs(restShin, restHinge, ankle - knee, hinge));
        pose.Place(shin, knee);
        // Uses the ankle that the two bones arrive at, which MoveBaker compares with the one
        // wanted.
        pose.Place(foot, ankle);
        pose.Rotate(foot, footTurn * Turn.Degrees(footing.Pitch, 0, 0));
        // Toes stay flat under a raised heel and follow the foot half way through the air.
        pose.Rotate(toes, footTurn * Turn.Degrees(footing.IsPlanted ? 0 : footing.Pitch * 0.55f, 0, 0));
        pose.Attach(toes);
        pose.Feet[side] = footing;
    }
}
