using System.Numerics;

namespace Sideline;

/// <summary>
/// Joint positions of the rest pose. Every bone's rest frame is parallel to the world axes, so a bone's
/// global rotation is simply "how far it has turned away from the rest pose".
/// </summary>
public class Skeleton(Vector3[] joints, int[] parents, Limb[] limbs, int neck, int head) : IAsset
{
    /// <summary>Bundles hold skeletons under this kind.</summary>
    public const string AssetKind = "skeleton";

    /// <summary>Index of the left leg among the limbs.</summary>
    public const int LeftLeg = 0;

    /// <summary>Index of the right leg among the limbs.</summary>
    public const int RightLeg = 1;

    /// <summary>Index of the left arm among the limbs.</summary>
    public const int LeftArm = 2;

    /// <summary>Index of the right arm among the limbs.</summary>
    public const int RightArm = 3;

    /// <summary>Two legs and two arms.</summary>
    public const int LimbCount = 4;

    /// <summary>Where the joints are in the rest pose.</summary>
    public Vector3[] Joints { get; } = joints;

    /// <summary>Each bone's parent, which comes before its children; the first bone (hips) has -1.</summary>
    public int[] Parents { get; } = parents;

    /// <summary>Legs, then arms; left before right.</summary>
    public Limb[] Limbs { get; } = limbs;

    /// <summary>The bone below the head.</summary>
    public int Neck { get; } = neck;

    /// <summary>The bone that the eyes belong to.</summary>
    public int Head { get; } = head;

    /// <summary>How many bones there are.</summary>
    public int BoneCount => Joints.Length;

    /// <summary>From the parent's joint to this one in the rest pose.</summary>
    public Vector3 Offset(int bone) => Joints[bone] - Joints[Parents[bone]];

    /// <summary>Whether a bone belongs to a leg, toes included.</summary>
    public bool IsLeg(int bone)
        => (bone >= Limbs[LeftLeg].Upper && bone <= Limbs[LeftLeg].Tip)
            || (bone >= Limbs[RightLeg].Upper && bone <= Limbs[RightLeg].Tip);

    /// <summary>The length of a straight arm or leg.</summary>
    public float LimbLength(Limb limb) => Offset(limb.Lower).Length() + Offset(limb.End).Length();

    /// <summary>
    /// The path of the scene object that each bone moves, from the animator's object; empty for none.
    /// </summary>
    public string[] ObjectPaths { get; init; } = [];

    /// <summary>The path of the object that follows the prop.</summary>
    public string PropPath { get; init; } = "";

    /// <summary>How tall this body is next to the one that its clips were made for.</summary>
    public float Fit { get; init; } = 1;

    /// <summary>How much farther forward than a usual belly this one reaches.</summary>
    public float Belly { get; init; }

    /// <summary>Reads what <see cref="Write"/> wrote.</summary>
    public static Skeleton Read(ReadOnlyMemory<byte> bytes)
    {
        using BinaryReader reader = bytes.OpenReader();
        Vector3[] joints = new Vector3[reader.ReadByte()];
        int[] parents = new int[joints.Length];
        string[] paths = new string[joints.Length];
        for (int bone = 0; bone < joints.Length; bone++)
        {
            joints[bone] = ReadVector(reader);
            parents[bone] = reader.ReadSByte();
            paths[bone] = reader.ReadString();
        }

        Limb[] limbs = new Limb[LimbCount];
        for (int i = 0; i < LimbCount; i++)
        {
            int upper = reader.ReadByte();
            limbs[i] = new Limb(upper, upper + 1, upper + 2, upper + 3, ReadVector(reader));
        }

        return new Skeleton(joints, parents, limbs, reader.ReadByte(), reader.ReadByte())
        {
            ObjectPaths = paths,
            PropPath = reader.ReadString(),
            Fit = reader.ReadSingle(),
            Belly = reader.ReadSingle(),
        };
    }

    /// <summary>The skeleton as it lies in a bundle.</summary>
    public byte[] Write()
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream);
        writer.Write((byte)BoneCount);
        for (int bone = 0; bone < BoneCount; bone++)
        {
            WriteVector(writer, Joints[bone]);
            writer.Write((sbyte)Parents[bone]);
            writer.Write(bone < ObjectPaths.Length ? ObjectPaths[bone] : "");
        }

        foreach (Limb limb in Limbs)
        {
            writer.Write((byte)limb.Upper);
            WriteVector(writer, limb.Hinge);
        }

        writer.Write((byte)Neck);
        writer.Write((byte)Head);
        writer.Write(PropPath);
        writer.Write(Fit);
        writer.Write(Belly);
        return stream.ToArray();
    }

    private static Vector3 ReadVector(BinaryReader reader)
        => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    private static void WriteVector(BinaryWriter writer, Vector3 value)
    {
        writer.Write(value.X);
        writer.Write(value.Y);
        writer.Write(value.Z);
    }
}
