using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Joint positions and global rotations of one instant, filled in from the hips outward.</summary>
internal sealed class MovePose(HumanSkeleton skeleton)
{
    private readonly Vector3[] _positions = new Vector3[(int)Bone.Count];
    private readonly Quaternion[] _rotations = new Quaternion[(int)Bone.Count];

    public Footing[] Feet { get; } = new Footing[2];

    public Vector3 Ball { get; set; }

    public bool ControlsBall { get; set; }

    /// <summary>How far a ball held by both hands is from lying in them.</summary>
    public float BallMiss { get; set; }

    /// <summary>How far the worse hand stayed away from its goal.</summary>
    public float WristMiss { get; set; }

    public Vector3 Position(Bone bone) => _positions[(int)bone];

    public Quaternion Rotation(Bone bone) => _rotations[(int)bone];

    public void Place(Bone bone, Vector3 position) => _positions[(int)bone] = position;

    public void Rotate(Bone bone, Quaternion rotation) => _rotations[(int)bone] = rotation;

    /// <summary>Puts a joint where its parent carries it.</summary>
    public Vector3 Attach(Bone bone)
    {
        int parent = skeleton.Parents[(int)bone];
        Vector3 offset = Vector3.Transform(skeleton.Offset((int)bone), _rotations[parent]);
        return _positions[(int)bone] = _positions[parent] + offset;
    }

    /// <summary>Converts to the engine's form: relative to the root, rotations relative to the parent.</summary>
    public Pose ToPose(Placement root)
    {
        Pose pose = new((int)Bone.Count);
        Quaternion toRoot = Quaternion.Conjugate(root.Rotation);
        for (int bone = 0; bone < _rotations.Length; bone++)
        {
            int parent = skeleton.Parents[bone];
            Quaternion toParent = parent < 0 ? toRoot : Quaternion.Conjugate(_rotations[parent]);
            pose.Rotations[bone] = Quaternion.Normalize(toParent * _rotations[bone]);
        }

        for (int limb = 0; limb < skeleton.Limbs.Length; limb++)
        {
            int end = skeleton.Limbs[limb].End;
            pose.Goals[limb] = new LimbGoal(
                root.ToLocal(_positions[end]), Quaternion.Normalize(toRoot * _rotations[end]));
        }

        pose.Hips = root.ToLocal(_positions[0]);
        pose.Contact[0] = Feet[0].IsPlanted ? 1 : 0;
        pose.Contact[1] = Feet[1].IsPlanted ? 1 : 0;
        pose.Prop = root.ToLocal(Ball);
        pose.PropControl = ControlsBall ? 1 : 0;
        return pose;
    }
}
