/*
 * Turns the triangles of one part into vertices of the character's mesh, each with a normal, a
 * light value and up to four bones. Append works out these values in parallel, smooths the
 * weights, and lets AppendSide write the part once or, mirrored, twice. Weights come from the
 * distance to the bones or, for a part that lies on clothes, from the vertices of those clothes.
 * The clothes are remembered between calls, so jersey and shorts have to be appended before
 * whatever lies on them, and each mesh needs an instance of its own.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Appends a finished part to the character's mesh, with bone weights and baked occlusion. Weights fall off
/// with the fourth power of the distance to each bone and are then smoothed along the surface.
/// </summary>
internal sealed class SkinWeights(HumanSkeleton skeleton, Func<Vector3, float> everything)
{
    private const int SmoothingRounds = 4;
    private const float NormalStep = 0.004f;

    /// <summary>The clothes of the present mesh, on which other parts may lie.</summary>
    private readonly Dictionary<PartKind, (Bone[] Bones, List<Vector3> Vertices, float[][] Weights)> _clothes = [];

    public void Append(MeshData mesh, MeshPart part, TriangleSoup surface)
    {
        int count = surface.Vertices.Count;
        Vector3[] normals = new Vector3[count];
        float[][] weights = new float[count][];
        float[] light = new float[count];
        // Each round writes only its own index, so no lock is needed. The part's field and the
        // field of the whole character are called from several threads at once and must not change
        // shared state.
        Parallel.For(0, count, i =>
        {
            Vector3 p = surface.Vertices[i];
            normals[i] = Sdf.Normal(part.Field, p, NormalStep);
            weights[i] = part.LiesOn.Length > 0 ? WeighLike(part, p) : WeighBones(part, p);
            light[i] = MeasureLight(p, normals[i]);
        });
        // With one bone there is nothing to smooth. What lies on the jersey alone keeps the
        // jersey's weights, which are smoothed already; smoothing again would let the two bend
        // apart.
        if (part.Bones.Length > 1 && part.LiesOn is not [PartKind.Jersey])
        {
            weights = SmoothAlongSurface(weights, surface);
        }

        // The pattern covers both kinds and the condition applies to both: a jersey or shorts with
        // IsWorn set is not remembered. The weights are stored after smoothing, as they are in the
        // mesh.
        if (part.Kind is PartKind.Jersey or PartKind.Shorts && !part.IsWorn)
        {
            _clothes[part.Kind] = (part.Bones, surface.Vertices, weights);
        }

        AppendSide(mesh, part, surface, normals, weights, light, mirrored: false);
        if (part.BothSides)
        {
            AppendSide(mesh, part, surface, normals, weights, light, mirrored: true);
        }
    }

    /// <summary>The mean weights of the clothes below, of which the nearest spots count by far the most.</summary>
    private float[] WeighLike(MeshPart part, Vector3 p)
    {
        float[] weights = new float[part.Bones.Length];
        float sum = 0;
        foreach ((Bone[] bones, List<Vector3> vertices, float[][] own) in part.LiesOn.Select(kind => _clothes[kind]))
        {
            // Translates the bones of the clothes into places in this part's list. The part must
            // name every bone that its clothes have, since a missing one gives -1 and the indexing
            // below throws.
            int[] places = [.. bones.Select(bone => Array.IndexOf(part.Bones, bone))];
            for (int i = 0; i < own.Length; i++)
            {
                // The floor of one millimetre, squared, avoids a division by zero where a point
                // coincides with a vertex.
                float distance = MathF.Max(Vector3.DistanceSquared(p, vertices[i]), 1e-6f);
                // The fourth power of the distance: a vertex 1 cm away counts sixteen times as
                // much as one 2 cm away.
                float share = 1 / (distance * distance);
                sum += share;
                for (int bone = 0; bone < places.Length; bone++)
                {
                    weights[places[bone]] += share * own[i][bone];
                }
            }
        }

        // Each vertex's own weights sum to 1, so dividing by the total share makes these sum to 1
        // too.
        return [.. weights.Select(weight => weight / sum)];
    }

    private float[] WeighBones(MeshPart part, Vector3 p)
    {
        float[] weights = new float[part.Bones.Length];
        float sum = 0;
        for (int i = 0; i < weights.Length; i++)
        {
            Bone bone = part.Bones[i];
            (Vector3 start, Vector3 end) = BoneSegment(bone);
            // With the usual radius of 0.05, every point within 0.0235 of the bone gets the same
            // distance, 0.006, which also keeps the division finite.
            float distance = Sdf.SegmentDistance(p, start, end) - part.BoneRadius * 0.35f;
            // Preference comes after the floor, so it still counts close to the bone. Its effect
            // is raised to the fourth power as well: 1.25 leaves about 0.41 of the weight.
            distance = MathF.Max(distance, 0.006f) * Preference(part.Kind, bone, p);
            weights[i] = 1 / (distance * distance * distance * distance);
            sum += weights[i];
        }

        for (int i = 0; i < weights.Length; i++)
        {
            weights[i] /= sum;
        }

        return weights;
    }

    /// <summary>
    /// Below 1 a bone counts as nearer: waistbands stay with the hips, jerseys off the thighs, and each leg of the shorts
    /// goes with its own.
    /// </summary>
    private float Preference(PartKind part, Bone bone, Vector3 p) => (part, bone) switch
    {
        (PartKind.Shorts, Bone.LeftThigh) => 1 + Math.Clamp(30 * p.X, 0, 0.5f),
        (PartKind.Shorts, Bone.RightThigh) => 1 + Math.Clamp(-30 * p.X, 0, 0.5f),
        (PartKind.Shorts, Bone.Hips) => 0.92f,
        (PartKind.Jersey, >= Bone.LeftThigh) => 1.25f,
        (PartKind.Jersey, Bone.LeftUpperArm or Bone.RightUpperArm) => AvoidArms(p),
        (PartKind.Skin, Bone.LeftUpperArm or Bone.RightUpperArm) => 1 + Sdf.SmoothStep(0.06f, 0.12f, BelowArm(p)),
        _ => 1,
    };

    /// <summary>How far below the middle of an arm a point lies: the ribs stay where they are when it is raised.</summary>
    private float BelowArm(Vector3 p) => Vector3.Dot(
        BodySurface.ToRightSide(p) - skeleton[Bone.RightUpperArm], HumanSkeleton.PalmDirection) / skeleton.Scale;

    /// <summary>Sleeves go with the arms, the jersey's sides do not.</summary>
    private float AvoidArms(Vector3 p)
    {
        Vector3 fromShoulder = BodySurface.ToRightSide(p) - skeleton[Bone.RightUpperArm];
        // From 2.2 at the shoulder down to 0.7 from 9 cm along the arm. The first makes the arm's
        // pull about 23 times weaker, the second about four times stronger.
        return 2.2f - (1.5f * Sdf.SmoothStep(-0.02f, 0.09f, Vector3.Dot(fromShoulder, HumanSkeleton.ArmDirection)));
    }

    /// <summary>
    /// Joints of a chain are numbered in order, so a bone normally ends at the next joint. The last
    /// ones of a chain have none and get a made-up tip, without which the default would reach into
    /// another limb.
    /// </summary>
    private (Vector3 Start, Vector3 End) BoneSegment(Bone bone)
    {
        Vector3 start = skeleton[bone];
        Vector3 tip = HumanSkeleton.ArmDirection * 0.09f * skeleton.Scale;
        switch (bone)
        {
            case Bone.RightFingers:
                return (start, start + tip);
            case Bone.LeftFingers:
                return (start, start + HumanSkeleton.Mirror(tip));
            case Bone.LeftToes or Bone.RightToes:
                return (start, start + Vector3.UnitZ * 0.07f * skeleton.Scale);
            case Bone.Head:
                return (start, start + Vector3.UnitY * 0.2f);
            case Bone.LeftClavicle or Bone.RightClavicle:
                // Only its outer half pulls at the skin, or raising an arm would drag the neck along.
                Vector3 end = Vector3.Lerp(start, skeleton[bone + 1], 0.9f);
                // Runs from 40.5 to 90 per cent of the way to the next joint.
                return (Vector3.Lerp(start, end, 0.45f), end);
            default:
                return (start, skeleton[bone + 1]);
        }
    }

    /// <summary>Looks outward in five growing steps; what is nearer than the step takes light away.</summary>
    private float MeasureLight(Vector3 p, Vector3 normal)
    {
        float blocked = 0;
        for (int step = 1; step <= 5; step++)
        {
            // Heights are 0.017, 0.050, 0.105, 0.182 and 0.281, so near steps find creases and far
            // ones find limbs.
            float height = 0.022f * step * step * 0.5f + 0.006f;
            float free = MathF.Min(everything(p + normal * height), height);
            // Later steps count less, from 1 / 1.2 to 1 / 3.6. If only the first is wholly
            // blocked, the light is 1 - 0.833 * 0.62, about 0.48.
            blocked += MathF.Max(0, height - free) / height / (step * 0.6f + 0.6f);
        }

        return Math.Clamp(1 - blocked * 0.62f, 0, 1);
    }

    private static float[][] SmoothAlongSurface(float[][] weights, TriangleSoup surface)
    {
        List<int>[] neighbours = new List<int>[weights.Length];
        for (int i = 0; i < neighbours.Length; i++)
        {
            neighbours[i] = [];
        }

        for (int i = 0; i < surface.Triangles.Count; i++)
        {
            // Notes each edge in one direction only. On a closed surface the neighbouring triangle
            // runs along it the other way, so both ends learn of each other just once.
            int next = i % 3 == 2 ? i - 2 : i + 1;
            neighbours[surface.Triangles[i]].Add(surface.Triangles[next]);
        }

        for (int round = 0; round < SmoothingRounds; round++)
        {
            // Every vertex reads the previous round, so the result does not depend on their order.
            // One round carries weights one edge further.
            float[][] before = weights;
            weights = [.. before.Select((own, vertex) => MeanWeights(own, neighbours[vertex], before))];
        }

        return weights;
    }

    private static float[] MeanWeights(float[] own, List<int> neighbours, float[][] all)
    {
        float[] mean = (float[])own.Clone();
        foreach (int neighbour in neighbours)
        {
            for (int i = 0; i < mean.Length; i++)
            {
                mean[i] += all[neighbour][i];
            }
        }

        for (int i = 0; i < mean.Length; i++)
        {
            // The vertex itself counts as one. A mean of rows that sum to 1 sums to 1 again, and a
            // vertex without neighbours stays as it is.
            mean[i] /= neighbours.Count + 1;
        }

        return mean;
    }

    private static void AppendSide(
        MeshData mesh,
        MeshPart part,
        TriangleSoup surface,
        Vector3[] normals,
        float[][] weights,
        float[] light,
        bool mirrored)
    {
        // The surface counts its vertices from 0, so its triangles are shifted by what the mesh
        // already holds.
        int first = mesh.Positions.Count;
        for (int i = 0; i < surface.Vertices.Count; i++)
        {
            Vector3 position = surface.Vertices[i];
            // Taken at the unmirrored position, so both copies get the same pattern.
            Vector2 masks = part.Masks(position, normals[i]);
            Vector2 texCoord = part.TexCoord(position);
            Vector3 normal = mirrored ? HumanSkeleton.Mirror(normals[i]) : normals[i];
            // The order of the four bytes is a contract with their reader. Normals go from -1..1
            // to 0..1, and the part's code has to fit into a byte.
            Rgba info = new(
                Rgba.ToByte(light[i]),
                (byte)((int)part.Kind * FigureLook.PartCode),
                Rgba.ToByte(normal.Z * 0.5f + 0.5f),
                Rgba.ToByte(normal.X * 0.5f + 0.5f));
            mesh.AddVertex(mirrored ? HumanSkeleton.Mirror(position) : position, normal, texCoord, masks, info);
            mesh.Skin.Add(PickStrongest(part.Bones, weights[i], mirrored));
        }

        for (int i = 0; i < surface.Triangles.Count; i += 3)
        {
            int a = first + surface.Triangles[i];
            int b = first + surface.Triangles[i + 1];
            int c = first + surface.Triangles[i + 2];
            // Mirroring turns a triangle inside out; swapping two corners makes it face outward
            // again.
            mesh.Triangles.AddRange(mirrored ? [a, c, b] : [a, b, c]);
        }
    }

    private static SkinBinding PickStrongest(Bone[] bones, float[] weights, bool mirrored)
    {
        Span<byte> bone = stackalloc byte[4];
        Span<float> weight = stackalloc float[4];
        int slots = Math.Min(4, bones.Length);
        float sum = 0;
        // Ties go to the bone that the part names first, because the sort is stable.
        int[] order = Enumerable.Range(0, bones.Length).OrderByDescending(i => weights[i]).Take(slots).ToArray();
        for (int slot = 0; slot < slots; slot++)
        {
            Bone source = bones[order[slot]];
            // The part itself belongs to the right side, so its mirrored copy takes the left
            // bones.
            bone[slot] = (byte)(mirrored ? source.ToLeftSide() : source);
            weight[slot] = weights[order[slot]];
            sum += weight[slot];
        }

        // Dividing by the sum makes up for dropped bones: if the four strongest hold 0.95, a
        // weight of 0.5 becomes 0.526.
        return new SkinBinding(
            bone[0], bone[1], bone[2], bone[3],
            weight[0] / sum, weight[1] / sum, weight[2] / sum, weight[3] / sum);
    }
}
