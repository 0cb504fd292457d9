/*
 * Ties bones of a skeleton to scene objects found by path below a body, and passes solved poses on
 * to their transforms. The constructor fixes the pairs once and gives each transform the poser.
 * After that, Invalidate tells the topmost bones that their pose is stale, and Place writes a new
 * pose into every bound transform.
 */
using System.Numerics;

namespace Sideline;

/// <summary>
/// The scene objects that stand for bones, so that things can be hung on them and the game can ask where a hand is.
/// </summary>
internal sealed class BoneObjects
{
    /// <summary>
    /// ParentBone is an index into the pose's arrays, not a place in the list; -1 means that no
    /// bone lies above.
    /// </summary>
    private readonly record struct Bound(Transform Transform, int Bone, int ParentBone);

    private readonly List<Bound> _bones = [];

    public BoneObjects(SceneObject body, Skeleton skeleton, IPoser poser)
    {
        Dictionary<SceneObject, int> boneOf = [];
        for (int bone = 0; bone < skeleton.ObjectPaths.Length; bone++)
        {
            if (skeleton.ObjectPaths[bone] is { Length: > 0 } path && body.Find(path) is { } found)
            {
                // Add throws if two paths lead to the same object, so an object stands for one
                // bone at most.
                boneOf.Add(found, bone);
            }
        }

        foreach ((SceneObject found, int bone) in boneOf)
        {
            SceneObject? above = found.Parent;
            while (above is not null && above != body && !boneOf.ContainsKey(above))
            {
                above = above.Parent;
            }

            int parentBone = above is not null && boneOf.TryGetValue(above, out int parent) ? parent : -1;
            _bones.Add(new Bound(found.Transform, bone, parentBone));
            found.Transform.Poser = poser;
        }
    }

    /// <summary>Says that the bones are no longer where they were.</summary>
    public void Invalidate()
    {
        foreach (Bound bound in _bones)
        {
            if (bound.ParentBone < 0)
            {
                bound.Transform.Invalidate();
            }
        }
    }

    public void Place(SolvedPose pose)
    {
        foreach ((Transform transform, int bone, int parent) in _bones)
        {
            if (parent < 0)
            {
                transform.TakePose(pose.Joints[bone], pose.Rotations[bone]);
                continue;
            }

            // Undoes the parent's rotation: with the parent at (0, 1, 0) turned 90 degrees from +Z
            // to +X, a bone at (1, 1, 0) gets the local position (0, 0, 1).
            Quaternion toParent = Quaternion.Conjugate(pose.Rotations[parent]);
            transform.TakePose(
                Vector3.Transform(pose.Joints[bone] - pose.Joints[parent], toParent),
                toParent * pose.Rotations[bone]);
        }
    }
}
