using System.Numerics;

namespace Sideline;

/// <summary>A pose turned into joint positions and skinning matrices, in the space of the character's root.</summary>
public sealed class SolvedPose(Skeleton skeleton)
{
    /// <summary>How far the bones have turned away from the rest pose.</summary>
    public Quaternion[] Rotations { get; } = new Quaternion[skeleton.BoneCount];

    /// <summary>Where the joints are.</summary>
    public Vector3[] Joints { get; } = new Vector3[skeleton.BoneCount];

    /// <summary>Takes vertices of the rest pose to where the bones carry them.</summary>
    public Matrix4x4[] SkinMatrices { get; } = new Matrix4x4[skeleton.BoneCount];

    /// <summary>Where the prop is.</summary>
    public Vector3 Prop { get; private set; }

    /// <summary>Works a pose out.</summary>
    public void Solve(Pose pose)
    {
        Prop = pose.Prop;
        for (int bone = 0; bone < skeleton.BoneCount; bone++)
        {
            FollowParent(bone, pose);
        }

        for (int i = 0; i < skeleton.Limbs.Length; i++)
        {
            ReachGoal(skeleton.Limbs[i], pose.Goals[i], pose);
        }
    }

    /// <summary>Brings <see cref="SkinMatrices"/> up to date, which only drawing needs.</summary>
    public void FillSkinMatrices()
    {
        for (int bone = 0; bone < skeleton.BoneCount; bone++)
        {
            SkinMatrices[bone] = Matrix4x4.CreateTranslation(-skeleton.Joints[bone])
                * Matrix4x4.CreateFromQuaternion(Rotations[bone])
                * Matrix4x4.CreateTranslation(Joints[bone]);
        }
    }

    private void FollowParent(int bone, Pose pose)
    {
        int parent = skeleton.Parents[bone];
        if (parent < 0)
        {
            Rotations[bone] = pose.Rotations[bone];
            Joints[bone] = pose.Hips;
            return;
        }

        Rotations[bone] = Rotations[parent] * pose.Rotations[bone];
        Joints[bone] = Joints[parent] + Vector3.Transform(skeleton.Offset(bone), Rotations[parent]);
    }

    /// <summary>
    /// Two-bone inverse kinematics as a correction: first bend the hinge until the limb has the right length,
    /// then swing the whole limb onto the goal. The direction of knee and elbow stays as animated.
    /// </summary>
    private void ReachGoal(Limb limb, LimbGoal goal, Pose pose)
    {
        Vector3 root = Joints[limb.Upper];
        Vector3 upper = Joints[limb.Lower] - root;
        Vector3 lower = Joints[limb.End] - Joints[limb.Lower];
        Vector3 toGoal = goal.Position - root;
        float reach = TwoBone.ClampReach(toGoal.Length(), upper.Length(), lower.Length());

        Vector3 hinge = Vector3.Transform(limb.Hinge, Rotations[limb.Upper]);
        float bendNow = MathF.Atan2(Vector3.Dot(Vector3.Cross(upper, lower), hinge), Vector3.Dot(upper, lower));
        float bendWanted = TwoBone.BendFor(reach, upper.Length(), lower.Length());
        Quaternion bend = Quaternion.CreateFromAxisAngle(hinge, bendWanted - bendNow);
        Quaternion swing = Turn.Between(upper + Vector3.Transform(lower, bend), toGoal);

        Rotations[limb.Upper] = swing * Rotations[limb.Upper];
        Rotations[limb.Lower] = swing * bend * Rotations[limb.Lower];
        Rotations[limb.End] = goal.Rotation;
        Rotations[limb.Tip] = goal.Rotation * pose.Rotations[limb.Tip];
        Joints[limb.Lower] = root + Vector3.Transform(upper, swing);
        Joints[limb.End] = Joints[limb.Lower] + Vector3.Transform(lower, swing * bend);
        Joints[limb.Tip] = Joints[limb.End] + Vector3.Transform(skeleton.Offset(limb.Tip), goal.Rotation);
    }
}
