using System.Numerics;

namespace Sideline;

/// <summary>
/// One instant of a motion, relative to the character's root. Hands and feet are stored twice: in the bone
/// rotations and as goals. Blending rotations bends a limb the right way, blending goals puts its end in the
/// right place; <see cref="SolvedPose"/> combines the two. Without goals, feet sink and slide in every blend.
/// </summary>
public sealed class Pose(int boneCount)
{
    /// <summary>From the hips to the right shoulder, on the body that motions are made for.</summary>
    private static readonly Vector3 s_shoulder = new(0.19f, 0.47f, 0);

    /// <summary>Rotations relative to the parent bone.</summary>
    public Quaternion[] Rotations { get; } = new Quaternion[boneCount];

    /// <summary>Where the hips are.</summary>
    public Vector3 Hips { get; set; }

    /// <summary>Where the ends of the limbs belong, in the order of the skeleton's limbs.</summary>
    public LimbGoal[] Goals { get; } = new LimbGoal[Skeleton.LimbCount];

    /// <summary>1 while the left or right foot carries weight, 0 while it is in the air.</summary>
    public float[] Contact { get; } = new float[2];

    /// <summary>The object the character handles, here the ball, and how firmly: 0 not at all, 1 fully.</summary>
    public Vector3 Prop { get; set; }

    /// <summary>How firmly the prop is held: 0 not at all, 1 fully.</summary>
    public float PropControl { get; set; }

    /// <summary>The part that concerns the prop.</summary>
    internal HeldProp Held
    {
        get => new(Hips, Prop, PropControl);
        set => (Hips, Prop, PropControl) = value;
    }

    /// <summary>Takes over everything of another pose.</summary>
    public void CopyFrom(Pose other)
    {
        other.Rotations.CopyTo(Rotations, 0);
        other.Goals.CopyTo(Goals, 0);
        other.Contact.CopyTo(Contact, 0);
        Hips = other.Hips;
        Prop = other.Prop;
        PropControl = other.PropControl;
    }

    /// <summary>Carries the whole body to a place relative to the root.</summary>
    public void MoveBy(Placement place)
    {
        Quaternion turn = place.Rotation;
        Rotations[0] = turn * Rotations[0];
        Hips = place.ToWorld(Hips);
        Prop = place.ToWorld(Prop);
        for (int i = 0; i < Goals.Length; i++)
        {
            Goals[i] = new LimbGoal(place.ToWorld(Goals[i].Position), turn * Goals[i].Rotation);
        }
    }

    /// <summary>
    /// Fits a pose to a body that is larger or smaller than the one it was made for. Feet and a held prop stay where
    /// the motion wants them, so that nothing slides and the game finds the prop in its place.
    /// </summary>
    public void FitTo(Skeleton skeleton)
    {
        float grown = Hips.Y * (skeleton.Fit - 1);
        Hips += Vector3.UnitY * grown;
        for (int leg = Skeleton.LeftLeg; leg <= Skeleton.RightLeg; leg++)
        {
            float ankle = skeleton.Joints[skeleton.Limbs[leg].End].Y;
            Goals[leg].Position += Vector3.UnitY * (ankle - ankle / skeleton.Fit);
        }

        for (int arm = Skeleton.LeftArm; arm <= Skeleton.RightArm; arm++)
        {
            Goals[arm].Position += Vector3.UnitY * (grown * (1 - PropControl));
        }
    }

    /// <summary>
    /// Takes over trunk, arms and prop of another pose, carried by the own hips. What lies on the floor stays there.
    /// </summary>
    public void TakeUpperBody(Pose other, Skeleton skeleton)
    {
        for (int bone = 1; bone < Rotations.Length; bone++)
        {
            if (!skeleton.IsLeg(bone))
            {
                Rotations[bone] = other.Rotations[bone];
            }
        }

        Vector3 moved = Hips - other.Hips;
        for (int arm = Skeleton.LeftArm; arm <= Skeleton.RightArm; arm++)
        {
            Goals[arm] = other.Goals[arm] with { Position = other.Goals[arm].Position + moved };
        }

        Held = other.Held.CarriedBy(Hips);
    }

    /// <summary>Moves this pose toward <paramref name="other"/>; amount 1 makes them equal.</summary>
    public void BlendToward(Pose other, float amount)
    {
        Vector3 left = SwingHand(Skeleton.LeftArm, other, amount);
        Vector3 right = SwingHand(Skeleton.RightArm, other, amount);
        for (int i = 0; i < Rotations.Length; i++)
        {
            Rotations[i] = Quaternion.Slerp(Rotations[i], other.Rotations[i], amount);
        }

        for (int i = 0; i < Goals.Length; i++)
        {
            BlendGoalToward(i, other.Goals[i], amount);
        }

        // A hand that holds the prop goes where that goes, and straight.
        float isFree = 1 - MathF.Max(PropControl, other.PropControl);
        Goals[Skeleton.LeftArm].Position = Vector3.Lerp(Goals[Skeleton.LeftArm].Position, left, isFree);
        Goals[Skeleton.RightArm].Position = Vector3.Lerp(Goals[Skeleton.RightArm].Position, right, isFree);

        for (int i = 0; i < Contact.Length; i++)
        {
            Contact[i] = float.Lerp(Contact[i], other.Contact[i], amount);
        }

        Held = Held.BlendTo(other.Held, amount);
    }

    /// <summary>Moves the goal of one limb toward another.</summary>
    public void BlendGoalToward(int limb, LimbGoal goal, float amount)
    {
        Goals[limb] = new LimbGoal(
            Vector3.Lerp(Goals[limb].Position, goal.Position, amount),
            Quaternion.Slerp(Goals[limb].Rotation, goal.Rotation, amount));
    }

    /// <summary>
    /// Where an empty hand is on its way to that of another pose: it swings around its shoulder. The straight way from
    /// behind the back to the chest leads through the body, and the elbow would whip around.
    /// </summary>
    private Vector3 SwingHand(int arm, Pose other, float amount)
    {
        Vector3 from = ShoulderOf(this, arm);
        Vector3 to = ShoulderOf(other, arm);
        Vector3 here = Goals[arm].Position - from;
        Vector3 there = other.Goals[arm].Position - to;
        Quaternion swing = Quaternion.Slerp(Quaternion.Identity, Turn.Between(here, there), amount);
        float length = float.Lerp(here.Length(), there.Length(), amount);
        return Vector3.Lerp(from, to, amount) + (Vector3.Normalize(Vector3.Transform(here, swing)) * length);
    }

    private static Vector3 ShoulderOf(Pose pose, int arm)
    {
        Vector3 offset = arm == Skeleton.LeftArm ? s_shoulder with { X = -s_shoulder.X } : s_shoulder;
        return pose.Hips + Vector3.Transform(offset, pose.Rotations[0]);
    }
}
