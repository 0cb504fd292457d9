using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// A body's joints. In the rest pose the character faces +z with its right hand at +x, arms hanging a little
/// below the horizontal: half way between the poses they take most, so skin stretches least.
/// </summary>
internal sealed class HumanSkeleton : Skeleton
{
    private const float ArmDrop = 38 * Turn.Degree;

    /// <summary>From the spine to the front of the jersey, where no clip has an arm sink in.</summary>
    private const float UsualBelly = 0.15f;

    /// <summary>From the right shoulder to the right hand.</summary>
    public static readonly Vector3 ArmDirection = new(MathF.Cos(ArmDrop), -MathF.Sin(ArmDrop), 0);

    /// <summary>The way the right palm faces.</summary>
    public static readonly Vector3 PalmDirection = new(-MathF.Sin(ArmDrop), -MathF.Cos(ArmDrop), 0);

    public HumanSkeleton(Body body) : this(body, PlaceJoints(body))
    {
    }

    /// <summary>Makes the bones of somebody who plays the clips of another body.</summary>
    public HumanSkeleton(Body body, Body clipsOf) : this(body)
    {
        Fit = body.Height / clipsOf.Height;
        Belly = MathF.Max(0, new ClothSurface(this, new BodySurface(this)).FindBelly() - UsualBelly);
    }

    private HumanSkeleton(Body body, Vector3[] joints)
        : base(joints, LinkParents(), MakeLimbs(joints), (int)Bone.Neck, (int)Bone.Head)
    {
        Body = body;
        Scale = body.Scale;
        ObjectPaths = BoneNames.Paths;
        PropPath = BoneNames.Ball;
    }

    public Body Body { get; }

    public float Scale { get; }

    public Vector3 this[Bone bone] => Joints[(int)bone];

    public static Vector3 Mirror(Vector3 v) => v with { X = -v.X };

    private static Vector3[] PlaceJoints(Body body)
    {
        Vector3[] joints = new Vector3[(int)Bone.Count];
        float s = body.Scale;
        float arm = body.Arms * s;
        float hip = s * body.Legs;

        joints[(int)Bone.Hips] = new(0, hip + 0.04f * s, 0);
        joints[(int)Bone.Spine] = new(0, hip + 0.13f * s, -0.005f);
        joints[(int)Bone.Chest] = new(0, hip + 0.29f * s, -0.01f);
        joints[(int)Bone.Neck] = new(0, hip + 0.535f * s, -0.012f * s);
        joints[(int)Bone.Head] = new(0, hip + 0.600f * s, 0.008f * s);

        Vector3 shoulder = new(0.196f * s * body.Shoulders, hip + 0.470f * s, -0.01f);
        Vector3 elbow = shoulder + ArmDirection * 0.29f * arm - Vector3.UnitZ * 0.004f;
        Vector3 wrist = shoulder + ArmDirection * 0.555f * arm + Vector3.UnitZ * 0.004f;
        PlaceBothSides(joints, Bone.LeftClavicle, Bones.ArmSize, [
            new(0.03f * s, hip + 0.49f * s, 0),
            shoulder,
            elbow,
            wrist,
            wrist + ArmDirection * 0.095f * s,
        ]);
        PlaceBothSides(joints, Bone.LeftThigh, Bones.LegSize, [
            new(0.092f * s, hip, 0),
            new(0.145f * s, hip * 0.535f, 0.012f),
            new(0.185f * s, 0.105f * s, -0.01f),
            new(0.185f * s, 0.035f * s, 0.145f * s),
        ]);
        return joints;
    }

    private static void PlaceBothSides(Vector3[] joints, Bone firstLeft, int count, Vector3[] chain)
    {
        for (int i = 0; i < count; i++)
        {
            joints[(int)firstLeft + i] = Mirror(chain[i]);
            joints[(int)firstLeft + count + i] = chain[i];
        }
    }

    private static int[] LinkParents()
    {
        int[] parents = new int[(int)Bone.Count];
        for (int i = 0; i < parents.Length; i++)
        {
            parents[i] = i - 1;
        }

        parents[(int)Bone.LeftClavicle] = (int)Bone.Chest;
        parents[(int)Bone.RightClavicle] = (int)Bone.Chest;
        parents[(int)Bone.LeftThigh] = (int)Bone.Hips;
        parents[(int)Bone.RightThigh] = (int)Bone.Hips;
        return parents;
    }

    /// <summary>Knees bend backward and elbows forward; see <see cref="Limb.Hinge"/>.</summary>
    private static Limb[] MakeLimbs(Vector3[] joints)
    {
        Limb Make(Bone upper, Vector3 bendsToward)
        {
            int first = (int)upper;
            Vector3 hinge = Vector3.Cross(joints[first + 1] - joints[first], bendsToward);
            return new Limb(first, first + 1, first + 2, first + 3, Vector3.Normalize(hinge));
        }

        return [
            Make(Bone.LeftThigh, -Vector3.UnitZ),
            Make(Bone.RightThigh, -Vector3.UnitZ),
            Make(Bone.LeftUpperArm, Vector3.UnitZ),
            Make(Bone.RightUpperArm, Vector3.UnitZ),
        ];
    }
}
